// Cool-downs of skills run in real time, those of items in game time.
#include "game/rules/CharacterRules.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

static const _TextData_ItemInfo_New* ItemRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(index);
}

bool CharacterRules::SkillCoolCheck(int sid) {
    // A skill that the player doesn't hold counts as not ready, and ReadyAt isn't asked about it.
    return Game().holdSkill.Contains(sid) && Clock::RealTime() >= HeldSkills::ReadyAt(sid);
}

bool CharacterRules::ItemCoolCheck(int idx) {
    const ItemCoolDown left = ItemCoolDownOf(idx);
    // Comparing with exactly 0 works because ItemCoolDownOf cuts off whatever lies below 0. An
    // item without a row has nothing left to wait for and so counts as ready.
    return left.RemainTime_Own == 0 && left.RemainTime_Share == 0;
}

CharacterRules::ItemCoolDown CharacterRules::ItemCoolDownOf(int idx) {
    ItemCoolDown left;
    const _TextData_ItemInfo_New* row = ItemRow(idx);
    if (!row) return left;
    const float now = Clock::GameTime();
    if (row->iItem_ShareReuseTime != 0) // the number of a group of items that rest together
        left.RemainTime_Share = std::max(Game().ItemTypeCoolTimeDic.Get(row->iItem_ShareReuseTime) - now, 0.f);
    if (row->Pause() != 0) left.RemainTime_Own = std::max(Game().SingleItemTypeCoolTimeDic.Get(idx) - now, 0.f);
    return left;
}

void CharacterRules::ItemCoolRegist(int idx) {
    const _TextData_ItemInfo_New* row = ItemRow(idx);
    if (!row) return;
    // What is kept is the end in game time, not the length. A pause of 10 that starts at 100 is
    // kept as 110, and at 104 ItemCoolDownOf finds 6 left.
    const float end = Clock::GameTime() + row->Pause();
    // An item of a group notes its end only under the number of the group, which makes the others
    // in it wait too; its own entry stays as it was.
    if (row->iItem_ShareReuseTime != 0)
        Game().ItemTypeCoolTimeDic.Set(row->iItem_ShareReuseTime, end);
    else
        Game().SingleItemTypeCoolTimeDic.Set(idx, end);
}

int CharacterRules::ItemBuffCheck(int idx) {
    const _TextData_ItemInfo_New* row = ItemRow(idx);
    bool isOther = false;
    for (const auto& [place, slot] : Game().quickSlotItem) {
        if (!row || !slot || slot->iType != SlotContent::Item || slot->iAutoUse == 0) continue;
        // The item itself decides at once, even if another one of its group was found before. That
        // is why 2 is returned only after the whole loop.
        if (slot->iIndex == idx) return 1;
        const _TextData_ItemInfo_New* other = ItemRow(slot->iIndex);
        // Group 0 stands for no group. Without this test, two items without a group would seem to
        // replace each other's buffs.
        isOther |= other && row->iOverLabGroupNum != 0 && other->iOverLabGroupNum == row->iOverLabGroupNum;
    }
    return isOther ? 2 : 0;
}

// --- After a fight with players

bool CharacterRules::IsPKCool() {
    return Clock::GameTime() < Game().PKrefreshTime;
}

bool CharacterRules::TellIfPKCool(const char* key) {
    if (!IsPKCool()) return false;
    ToastWords(key);
    return true;
}
