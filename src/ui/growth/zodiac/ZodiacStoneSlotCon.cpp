/*
 * Switches the page between three views: the stats of all slots, one chosen slot with its enchant
 * buttons, and the list of that slot's levels. The chosen slot is held in iCurClickSlotIndex,
 * which the price, the buttons and the tries all read, while its level is asked from
 * Zodiac::SlotLevel each time it is needed. UpdateTotalAbility has to run before a slot can be
 * chosen, since it tells each icon which slot it stands for. During a run, taking back the choice
 * and opening the list are refused.
 */
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

COMPONENT(ZodiacStoneSlotCon, UICon,
          FIELDS(_zodiacSlotList, Obj_Arrow, selectZodiacStonSIot, control_ZodiacStoneEnforce_Multy, Text_Name,
                 Text_Effect, Obj_Basic, Obj_Clicked, Obj_AllLevels, Obj_Enchant, Text_Total, Text_SetTitle, Text_Set,
                 Text_SlotName, Text_CurTitle, Text_CurStat, Text_NextTitle, Text_NextStat, infinitScroll,
                 Text_MaterialCount, Text_Success, Text_Auto, Button_Enchant, Button_Auto, Image_Auto,
                 Obj_SkipCheckMark, Obj_SuccessEffect, Obj_FailEffect, Obj_SelectEffect),
          ACTIONS(ClickSlot, ClickSelectZodiacStoneClear, ClickSkipBtn, ClickEnchant, ClickAutoEnchant, ClickNotifyBtn,
                  AllSlotInfoClose))

static std::string SetRankText(int rank) {
    return rank >= 1 && rank <= Zodiac::BestGrade ? GameNames::GetGradeName(rank) : "";
}
// The step is passed separately because it needn't be that of the row: a slot without a level is
// titled with the rank of its first row but with step 0.
static std::string Title(const char* key, const _TextData_ZodiacStoneSlotInfo& row, int step) {
    return FormatText(Words(key), SetRankText(row.iSlotRank), StageText(step));
}

// --- The slots

void ZodiacStoneSlotCon::ClearSlotCon() {
    // Hides every view, Obj_Basic included. To get back to the stats of all slots, SetBasicList
    // must be called afterwards, as ClickSelectZodiacStoneClear does.
    iCurClickSlotIndex = ZodiacStoneIcon::NoSlot;
    selectZodiacStonSIot->ShowNoSlot();
    Text_Name->SetText(Words("UI.ZodiacStone.SlotEnchant.Choose"));
    Text_Effect->SetText("");
    for (const auto& arrow : Obj_Arrow) ShowPart(arrow, false);
    allSlotInfo.Clear();
    for (const auto& part :
         {Obj_AllLevels, Obj_Basic, Obj_Clicked, Obj_Enchant, Obj_SuccessEffect, Obj_FailEffect, Obj_SelectEffect})
        ShowPart(part, false);
}
void ZodiacStoneSlotCon::UpdateTotalAbility() {
    // Slots count from 0 but the animals' types from 1, so slot 0 takes its picture from the stone
    // of type 1. The index written here is the one that ClickSelectIndex later reads from the
    // pressed icon.
    for (int slot = 0; slot < _zodiacSlotList.Count(); ++slot) {
        _zodiacSlotList[slot]->infoSlotIndex = slot;
        _zodiacSlotList[slot]->SetSlotIcon(Zodiac::SlotRow(slot, Zodiac::SlotLevel(slot)));
        // The picture of the slot's animal is that of its lowest stone.
        for (const auto* stone : TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacIndexWithRank_NoneCollect(1))
            if (stone->iType == slot + 1)
                _zodiacSlotList[slot]->Image_ZodiacStone->SetSprite(
                    UIManager::instance->GetSprite(stone->strIconName, AtlasType::BundleUIAtlas));
    }
}
void ZodiacStoneSlotCon::SetBasicList() {
    ShowPart(Obj_Enchant, false);
    ShowPart(Obj_Clicked, false);
    ShowPart(Obj_Basic, true);
    const std::string all = Zodiac::StatLines(Zodiac::SlotStats());
    Text_Total->SetText(all.empty() ? Words("UI.ZodiacStone.SlotEnchant.None") : all);
    const auto* set = TextDataHolder::GetTextData_ZodiacStoneSlotSetInfo().GetSlotSETData(Zodiac::slotMinLevel());
    ShowPart(Text_SetTitle, set != nullptr);
    if (set) Text_SetTitle->SetText(set->strSetName);
    Text_Set->SetText(set ? Zodiac::StatLines(set->Dic_iAbility) : "");
}
void ZodiacStoneSlotCon::ClickSlot(int slot) {
    // Takes the same way as a press on the icon itself: the window hears of it first.
    _zodiacSlotList[slot]->ClickSlotIcon();
}
void ZodiacStoneSlotCon::ClickSelectZodiacStoneClear() {
    // A run reads iCurClickSlotIndex for each try and for its goal, so the choice must not vanish
    // under it.
    if (IsBusy()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    ClearSlotCon();
    SetBasicList();
}

// At level 3 this shows row 3 as the present and row 4 as the next. At level 0 there is no present
// row, so the name comes from row 1 and is written with step 0. At the last level there is no next
// row, and the present one gives the name.
void ZodiacStoneSlotCon::ShowLevels(int slot) {
    const int level = Zodiac::SlotLevel(slot);
    const Row* now = level > 0 ? Zodiac::SlotRow(slot, level) : nullptr;
    const Row* next = Zodiac::SlotRow(slot, level + 1);
    const Row* named = now ? now : next;
    Text_Name->SetText(named ? PlusText(now ? now->iEnchantStep : 0, named->strZodiacName, AtZero::Plus0) : "");
    Text_Effect->SetText(now ? Zodiac::StatLines(now->Dic_iAbility) : "");
    SetClickList(now, next);
}
void ZodiacStoneSlotCon::ClickSelectIndex(const Ref<ZodiacStoneIcon>& icon) {
    const int slot = icon->infoSlotIndex;
    // Has to be compared before the new choice is stored in the next line.
    if (slot != iCurClickSlotIndex) Restart(Obj_SelectEffect); // choosing the same slot again doesn't repeat the effect
    // Must be stored before ShowChance and SetEnchantButton, which find the next level through it.
    iCurClickSlotIndex = slot;
    ShowLevels(slot);
    selectZodiacStonSIot->SetSlotIcon(*icon);
    allSlotInfo.Clear();
    ShowPart(Obj_AllLevels, false);
    ShowPart(Obj_Basic, false);
    ShowPart(Obj_Enchant, true);
    ShowChance();
    SetEnchantButton();
    for (int i = 0; i < Obj_Arrow.Count(); ++i) ShowPart(Obj_Arrow[i], i == slot);
}
void ZodiacStoneSlotCon::SetClickList(const Row* info, const Row* nextinfo) {
    constexpr const char *mine = "UI.ZodiacStone.SlotEnchant.MyStepTitle",
                         *following = "UI.ZodiacStone.SlotEnchant.NextStepTitle";
    ShowPart(Obj_Clicked, true);
    const Row* named = info ? info : nextinfo;
    if (!named) return;
    Text_CurTitle->SetText(Title(mine, *named, info ? info->iEnchantStep : 0));
    Text_SlotName->SetText(named->strZodiacName);
    Text_CurStat->SetText(info ? Zodiac::StatLines(info->Dic_iAbility) : Words("UI.EFFECT.NONE"));
    ShowPart(Text_NextTitle, nextinfo != nullptr);
    ShowPart(Text_NextStat, nextinfo != nullptr);
    // After the last level the two texts for the next one have just been hidden, so there is
    // nothing to write.
    if (!nextinfo) return;
    Text_NextTitle->SetText(Title(following, *nextinfo, nextinfo->iEnchantStep));
    Text_NextStat->SetText(Zodiac::StatLines(nextinfo->Dic_iAbility));
}

// Nothing is kept between calls: at level 4 this gives row 5, and once a try has succeeded, the
// next call gives row 6.
const ZodiacStoneSlotCon::Row* ZodiacStoneSlotCon::NextLevel() const {
    return Zodiac::SlotRow(iCurClickSlotIndex, Zodiac::SlotLevel(iCurClickSlotIndex) + 1);
}
// Having exactly the price is enough. The missing row after the last level counts as not payable,
// which also ends a run there.
bool ZodiacStoneSlotCon::CanPay(const Row* next) {
    return next && Game().zodiac_StoneCost >= next->iMaterialValue;
}
// Must be called after each change of points, level or run. While a run goes on, the single try is
// dead, but the second button stays alive even without enough points, since it stops the run. As
// soon as the run is told to stop, b_BeingAutoEnchantProgress is false, and both buttons look as
// they do without a run, although IsBusy still holds until the run has ended.
void ZodiacStoneSlotCon::SetEnchantButton() {
    const Row* next = NextLevel();
    const bool runs = b_BeingAutoEnchantProgress();
    const std::string why = Words(next ? "UI.UpgradeMultiCon.Material.Lack" : "UI.UpgradeCon.Impossible_MaxEnchant");
    Button_Enchant->SetInteractable(CanPay(next) && !runs);
    Button_Enchant->SetWhyDead(runs ? Words("UI.UpgradeCon.Reinforcing") : why);
    Button_Auto->SetInteractable(CanPay(next) || runs); // during a run, this button stops it
    Button_Auto->SetWhyDead(why);
    Image_Auto->SetSprite(UIManager::instance->GetSprite(runs ? "UI_Btn3" : "UI_Btn2", AtlasType::BundleUIAtlas));
    Text_Auto->SetText(
        Words(runs ? "UI.ZodiacStone.SlotEnchant.AutoButtonStop.Text" : "UI.ZodiacStone.SlotEnchant.AutoButton.Text"));
}
void ZodiacStoneSlotCon::ShowChance() {
    const int64_t held = Game().zodiac_StoneCost;
    const Row* next = NextLevel();
    // There is no chance to show after the last level, and the points held are set against a need
    // of 0.
    if (!next) {
        Text_Success->SetText("");
        return Text_MaterialCount->SetText(PriceLook::HeldOfNeeded(held, 0));
    }
    Text_Success->SetText(Words("SoulFIreInfoCon.SetSelectStepInfo.197.44") +
                          ChanceText(next->Chance(), {.All = true}));
    PriceLook::ShowPointsNeeded(Text_MaterialCount, next->iMaterialValue, held);
}

// What a try has cost is shown with its result.
void ZodiacStoneSlotCon::ShowMeans() {
    // While a result is being shown or a run is going on, ShowNewLevel brings the price and
    // buttons up to date instead. Otherwise the points would drop before the effect has told how
    // the try went. Nothing is done either while another view hides the enchant part.
    if (!IsShown(Obj_Enchant) || IsBusy() || _autoEnchantFuncCo.IsRunning()) return;
    ShowChance();
    SetEnchantButton();
}

// --- All levels

void ZodiacStoneSlotCon::ClickNotifyBtn() {
    // The result of a try shows Obj_Enchant again through ShowNewLevel, which would put it on top
    // of the list.
    if (IsBusy()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    const int slot = iCurClickSlotIndex, level = Zodiac::SlotLevel(slot);
    ShowPart(Obj_Clicked, false);
    ShowPart(Obj_Enchant, false);
    ShowPart(Obj_AllLevels, true);
    // The rows must be there before the scroll list is set, because SetListItem reads them by
    // position.
    allSlotInfo = TextDataHolder::GetTextData_ZodiacStoneSlotInfo().GetZodiacSlotAllInfo(slot);
    infinitScroll->ScrollListSet(allSlotInfo.Count());
    // At level 7 the list is told to go to 8. Levels 0 and 1 are at the beginning and need no
    // scrolling.
    if (level > 1) infinitScroll->Go_ScrollView_Align_For_WantDataCount(level + 1);
}
void ZodiacStoneSlotCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<ListItem_ZodiacSlotInfoAll>();
    // The scroll list may still ask for a row after allSlotInfo was cleared or replaced by a
    // shorter list; such a row is left as it is.
    if (!line || !allSlotInfo.Has(listArr)) return;
    const Row& row = *allSlotInfo[listArr];
    line->SetText(Title("UI.ZodiacStone.SlotEnchant.AllSlotTitle", row, row.iEnchantStep),
                  Zodiac::StatLines(row.Dic_iAbility), row.iSlotLevel == Zodiac::SlotLevel(iCurClickSlotIndex));
}
// Only swaps the views back. The texts of the chosen slot aren't written again here.
void ZodiacStoneSlotCon::AllSlotInfoClose() {
    allSlotInfo.Clear();
    ShowPart(Obj_AllLevels, false);
    ShowPart(Obj_Clicked, true);
    ShowPart(Obj_Enchant, true);
}
