/*
 * Lists the places where equipment is worn, each with its name as text, for callers that pass any
 * ItemEquipPos; only the argument's type counts.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(ItemEquipPos) {
    using enum ItemEquipPos;
    // Runs from cap, 0, to armwarmer, 20, without a gap, in the order of the enumeration.
    static constexpr EnumMember members[] = {
        {cap, "cap"},
        {hair, "hair"},
        {chest, "chest"},
        {weapon, "weapon"},
        {bow, "bow"},
        {shield, "shield"},
        {leg, "leg"},
        {shoes, "shoes"},
        {horse, "horse"},
        {necklace, "necklace"},
        {bracelet1, "bracelet1"},
        {bracelet2, "bracelet2"},
        {ring1, "ring1"},
        {ring2, "ring2"},
        {sparehorse1, "sparehorse1"},
        {sparehorse2, "sparehorse2"},
        {belt, "belt"},
        {shoulder, "shoulder"},
        {gloves, "gloves"},
        {norigea, "norigea"},
        {armwarmer, "armwarmer"},
    };
    return members;
}
