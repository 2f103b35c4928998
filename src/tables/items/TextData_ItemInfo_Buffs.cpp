// Buffs of items: those of one group replace each other.
#include "game/records/AppliedStates.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The item of the first buff for which the test is true; null if there is none.
template <typename Test>
const int* FindBuff(const Ref<PC>& me, Test test) {
    if (!me) return nullptr;
    for (const auto& [index, buff] : me->dicApplyItemBuff)
        if (test(index, *buff)) return &index;
    return nullptr;
}
} // namespace

bool TextData_ItemInfo::OverLapIndexCheckBuff(int index) const {
    return Find(index) &&
           FindBuff(OwnCharacter(), [&](int applied, const Buff_ApplyInfo&) { return applied == index; });
}
bool TextData_ItemInfo::OverLapBuffGroupNumCheck(int index) const {
    const Row* row = Find(index);
    return row && row->iOverLabGroupNum != 0 && OverLapBuffGroupNumber(index) >= 0;
}
int TextData_ItemInfo::OverLapBuffGroupNumber(int index) const {
    const Row* row = Find(index);
    const auto hasSameNumber = [&](int, const Buff_ApplyInfo& buff) {
        return buff.iOverLapNum == row->iOverLabGroupNum;
    };
    const int* found = row ? FindBuff(OwnCharacter(), hasSameNumber) : nullptr;
    return found ? *found : -1;
}
void TextData_ItemInfo::OverLapBuffIndexChange(int index) const {
    if (OverLapBuffGroupNumCheck(index)) OwnCharacter()->DicRemoveApplyItemBuff(OverLapBuffGroupNumber(index));
}
// A weaker buff would replace a stronger one of the same kind. Food without a lasting effect brings no buff at all.
int TextData_ItemInfo::BetterBuff(int index) const {
    const Row* row = Find(index);
    const bool putsOnBuff = row && (row->iSpecialIndex != 0 || row->iItem_DurationTime != 0);
    if (!putsOnBuff) return 0;
    const int* better = FindBuff(OwnCharacter(), [&](int applied, const Buff_ApplyInfo&) {
        const Row* other = Find(applied);
        const bool isOfKind = other && other->iItem_DetailType == row->iItem_DetailType;
        return isOfKind && other->iItem_ItemRank > row->iItem_ItemRank;
    });
    return better ? *better : 0;
}
bool TextData_ItemInfo::OverLapGroupNumCheck(int index) const {
    const Row* row = Find(index);
    Ref<PC> me = OwnCharacter();
    if (!row || row->iOverLabGroupNum == 0 || !me) return false;
    for (const auto& [key, applied] : me->dicApplyShort)
        if (applied->iOverLapNum == row->iOverLabGroupNum) return true;
    return false;
}
