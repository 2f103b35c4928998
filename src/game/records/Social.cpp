/*
 * Copies the server's clone settings by position, in CloneSetting's field order.
 */
#include "game/records/Social.h"

#include "protocol/Growth.h"

void CloneSetting::DataCopy(const stCloneSetting& other) {
    *this = {other.i32PresetNumber, other.i32CloneType, other.i32Setting1, other.i32Setting2};
}
