/*
 * Puts on a piece of gear that the screen offers, and asks first if the set bonuses would shrink
 * with it. The stats of the sets with and without the piece are compared, and the loss is written
 * into the question.
 */
#include "ui/hud/screen/OfferedGear.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/StatFuntion.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"

// With that item in its place.
static std::string LostOfSets(int item) {
    const TextData_SetItemInfo_New& sets = TextDataHolder::GetTextData_SetItemInfo_New();
    const Dictionary<int, int> then = sets.GetSetStat_OnlyStat(sets.PiecesWith(item));
    StatFuntion::Stats lost;
    // Only losses are kept: 50 now and 30 afterwards gives 20, while a stat that grows is left
    // out.
    for (const auto& [stat, value] : sets.GetSetStat_OnlyStat(sets.GetCurEquipItemSetNum()))
        if (const int less = value - then.Get(stat); less > 0) lost.Add(stat, {stat, less, 0});
    return Join(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, lost), "\n");
}

void WearOffered(const ItemLiveData_New& gear) {
    // Holds the id alone, since the answer may come after `gear` is gone.
    const auto wear = [unique = gear.unique] {
        if (const Ref<BaseScreenUI> screen = MainScreen()) screen->EquipAndUse(unique);
    };
    const std::string lost = LostOfSets(gear.index);
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(gear.index);
    if (lost.empty() || !row) return wear();
    GameScreen::Ask(
        GameMain::GetTranslationFile("UI.OFFER.LOSES_SET", {"<ITEM>", "<STATS>"}, {row->GetName(false), lost}), wear);
}
