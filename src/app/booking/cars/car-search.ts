import {
  computed,
  ErrorHandler,
  inject,
  Injectable,
  type ResourceRef,
  signal,
} from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { type Observable, tap } from 'rxjs';
import { StringUtils } from '../../core/utilities/string-utils';
import { BrandService } from './brand.service';
import { ModelCarService, type VehicleModel } from './model-car.service';

/** A car as the catalogue has it. */
export interface Car {
  readonly make: string;
  readonly model: string;
  /** The type that it is priced by, as it leaves the factory; empty while only the names are known. */
  readonly type: string;
}

/**
 * Tells by what was typed which car of the catalogue is meant. Provided by the form that asks for a
 * car, and shared with `app-car-fields`.
 */
@Injectable()
export class CarSearch {
  private readonly brands = inject(BrandService);
  private readonly modelCars = inject(ModelCarService);
  private readonly errors = inject(ErrorHandler);
  private isFailureTold = false;

  private readonly typedMake = signal('');
  private readonly typedModel = signal('');
  private readonly known = signal<Car | null>(null);
  readonly make = this.typedMake.asReadonly();
  readonly model = this.typedModel.asReadonly();

  private readonly brandList = rxResource({
    stream: () => this.reported(this.brands.getBrands()),
    defaultValue: [],
  });

  /** A make that is known needs no list to be found in. */
  private readonly foundMake = computed(() =>
    [this.known()?.make, ...listOf(this.brandList)].find(
      (make) => make && StringUtils.isSameName(make, this.typedMake()),
    ),
  );

  /** Asked for anew with each make; an answer for a make before comes to nothing. */
  private readonly modelList = rxResource({
    params: () => this.foundMake(),
    stream: ({ params: make }) => this.reported(this.modelCars.getModelsCar(make)),
    defaultValue: [] as readonly VehicleModel[],
  });

  readonly areModelsLoading = this.modelList.isLoading;
  /** Only a list that is there can tell that a name isn't in it. */
  readonly areMakesKnown = computed(() => listOf(this.brandList).length > 0);
  readonly areModelsKnown = computed(
    () => listOf(this.modelList).length > 0 && !this.areModelsLoading(),
  );
  readonly isMakeWrong = computed(() => this.areMakesKnown() && !this.foundMake());
  readonly isModelWrong = computed(
    () => this.modelList.hasValue() && !this.areModelsLoading() && !this.car(),
  );
  readonly makes = computed(() => matching(listOf(this.brandList), this.typedMake()));
  readonly models = computed(() =>
    matching(
      listOf(this.modelList).map(({ nombre }) => nombre),
      this.typedModel(),
    ),
  );

  /** The car that is meant, once that is clear. */
  readonly car = computed<Car | null>(() => {
    const make = this.foundMake();
    const isMeant = (model: string) => StringUtils.isSameName(model, this.typedModel());
    const found = listOf(this.modelList).find(({ nombre }) => isMeant(nombre));
    if (make && found) return { make, model: found.nombre, type: found.tipo };
    const known = this.known();
    return known?.type && known.make === make && isMeant(known.model) ? known : null;
  });

  /** Starts with a car from before. One that comes with its type counts also without the lists. */
  start(car: Car): void {
    this.known.set(car);
    this.typedMake.set(car.make);
    this.typedModel.set(car.model);
  }

  typeMake(text: string): void {
    // No model belongs to two makes.
    if (!StringUtils.isSameName(text, this.typedMake())) this.typedModel.set('');
    this.typedMake.set(text);
    if (this.brandList.error()) this.brandList.reload();
  }

  typeModel(text: string): void {
    this.typedModel.set(text);
    if (this.modelList.error()) this.modelList.reload();
  }

  /**
   * A resource keeps its error to itself, and the traveller has to hear of it: once, as each further
   * letter asks again.
   */
  private reported<T>(answer: Observable<T>): Observable<T> {
    return answer.pipe(
      tap({
        next: () => (this.isFailureTold = false),
        error: (error: unknown) => {
          if (!this.isFailureTold) this.errors.handleError(error);
          this.isFailureTold = true;
        },
      }),
    );
  }
}

const matching = (names: readonly string[], typed: string) =>
  typed
    ? names.filter((name) => StringUtils.toPlain(name).includes(StringUtils.toPlain(typed)))
    : [];

/** The value of a resource that has failed can't be read. */
const listOf = <T>(list: ResourceRef<readonly T[]>): readonly T[] =>
  list.hasValue() ? list.value() : [];
