#include "ui/hud/screen/PotionMarks.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PotionMarks, Component, FIELDS(IsMp, Off, Better), ACTIONS(ClickBetter))

static int RestoredBy(const _TextData_ItemInfo_New& potion) {
    const List<int>* values = potion.dicItem_Stats.Find(potion.iFirstStat);
    return values && !values->Empty() ? (*values)[0] : 0;
}
// The strongest of its kind in the bag, where that is another one than the player drinks.
static int BetterThan(int potion, int level) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const _TextData_ItemInfo_New* best = items.Find(potion);
    if (!best) return 0;
    for (const auto& [unique, owned] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* row = owned && owned->qtx > 0 ? items.Find(owned->index) : nullptr;
        const bool isAlike = row && row->iItem_DetailType == best->iItem_DetailType &&
                             row->iFirstStat == best->iFirstStat && row->iSpecialIndex == best->iSpecialIndex;
        if (isAlike && row->iItem_RegistLimitLevel <= level && RestoredBy(*row) > RestoredBy(*best)) best = row;
    }
    return best->iItem_Index == potion ? 0 : best->iItem_Index;
}

void PotionMarks::Step() {
    constexpr double Pause = 0.25;
    const double now = Clock::ExactRealTime();
    const Ref<PC> own = OwnCharacter();
    if (!own || (now < nextLook && now > nextLook - Pause)) return;
    nextLook = now + Pause;
    const int potion = IsMp ? Game().mainMpIndex : Game().mainHpIndex;
    const SettingField& drinks = IsMp ? Settings::Convenience_MpPotionAutoUse : Settings::Convenience_HpPotionAutoUse;
    better = BetterThan(potion, own->level);
    ShowPart(Off, potion != 0 && !drinks.IsOn());
    ShowPart(Better, better != 0);
}

void PotionMarks::ClickBetter() {
    Game().networkMain->MainPotionRegist(better);
}
