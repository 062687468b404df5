// What the stage costs beside the bare drawing calls of the library below it.
#include <benchmark/benchmark.h>
