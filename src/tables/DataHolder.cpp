#include "tables/DataHolder.h"

DataHolder& DataHolder::Instance() {
    static DataHolder& holder = *new DataHolder; // never destroyed: what ends with the client may still read it
    return holder;
}
