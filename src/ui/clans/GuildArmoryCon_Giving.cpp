// Giving items to an armory: shows the progress that the items chosen in the inventory will bring, and what giving them
// costs.
#include "ui/clans/GuildArmoryCon.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clans/Armories.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/GuildArmoryAddConfirm.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"

using Kind = enum_UICon;

// --- Beginning
// The inventory opens over this page, and calls CoGuildArmoryAddInvenBGUI_Open (ArmoryGifts.cpp).

void GuildArmoryCon::OnGuildArmoryAddInvenOpen_ButtoniClick(int iGuildArmory_GroupIndex) {
    iGuildArmoryGroupIndex = iGuildArmory_GroupIndex;
    UICon_Inven::OpenForArmory();
}
void GuildArmoryCon::CoGuildArmoryAddInvenBGUI_Open() {
    Start(WaitGuildArmoryAddInvenBGUI_Open());
}
Routine GuildArmoryCon::WaitGuildArmoryAddInvenBGUI_Open() {
    bIsGuildArmoryDataUpdated = false;
    InitGuildArmoryAddInvenPercentBar();
    co_await Seconds(0.2f); // items chosen within this time are counted as well
    ShowPart(Obj_GuildArmroryAddInven_UI, true);
    // What others have given meanwhile is no news for the player, who hasn't seen the armory's progress before.
    FollowChange(false);
}

// --- What the chosen items bring

namespace {
struct Gifts {
    float fPoint = 0;   // their points for the armory
    int iCostValue = 0; // the coins that giving them costs
};
Gifts ChosenGifts() { // those in the list beside the inventory
    Gifts chosen;
    const auto list = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::GuildArmory);
    if (!list) return chosen;
    const TextData_GuildArmoryPoint& points = TextDataHolder::GetTextData_GuildArmoryPoint();
    for (const uint64_t unique : list->itemList->List_Cur_List) {
        const auto item = Game().inventoryItems_New.Get(unique);
        const auto* row = ItemRowOf(item);
        if (!row || LiesInStacks(row->iItem_BaseType)) continue;
        chosen.fPoint += static_cast<float>(points.GetGuildArmoryPoint(row->iItem_ItemRank, item->reinforcement));
        chosen.iCostValue += points.GetGuildArmoryCostValue(row->iItem_ItemRank);
    }
    return chosen;
}
} // namespace
float GuildArmoryCon::iGuildArmoryAfterPointTotal() {
    return ChosenGifts().fPoint;
}
int GuildArmoryCon::iGuildArmoryCosttotal() {
    return ChosenGifts().iCostValue;
}
float GuildArmoryCon::fGuildArmoryLogicalPercent() const {
    return Armories::Progress(iGuildArmoryGroupIndex, iGuildArmoryAfterPointTotal());
}

// --- The progress

static float ShownProgress(int armory, float chosen = 0) { // in percent, as far as the bar reaches
    return std::clamp(Armories::Progress(armory, chosen), 0.f, 100.f);
}
static std::string TitleOfProgress() {
    return Words("UI.MUNPA.GuildArmory.Prograss");
}
void GuildArmoryCon::InitGuildArmoryAddInvenPercentBar() {
    const float percent = ShownProgress(iGuildArmoryGroupIndex);
    Text_GuildArmory_Exe_Title->SetText(TitleOfProgress());
    Text_GuildArmory_Name->SetText(Armories::NameOf(iGuildArmoryGroupIndex));
    SetGuildArmoryCostText();
    const float min = Slider_GuildArmory_Exe->Min(), max = Slider_GuildArmory_Exe->Max();
    Slider_GuildArmory_Exe->SetSilently(min + (max - min) * percent / 100);
    for (const Ref<Text>& label : {Text_GuildArmory_Before_Exe_Percent, Text_GuildArmory_After_Exe_Percent})
        label->SetText(ProgressText(percent / 100.0));
}

void GuildArmoryCon::UpdateGuildArmoryAddInvenPercentBar() {
    SetGuildArmoryCostText();
    const float percent = ShownProgress(iGuildArmoryGroupIndex, iGuildArmoryAfterPointTotal());
    const std::string before = ProgressText(ShownProgress(iGuildArmoryGroupIndex) / 100.0),
                      after = ProgressText(percent / 100.0);
    Text_GuildArmory_After_Exe_Percent->SetText(after);
    // The last question repeats what stands on this page.
    if (const auto bulk = Opened<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList))
        bulk->Obj_GuildArmoryAddConfirmUI->SetGuildArmoryAddConifrmUIInit(
            {.strTitleEXE = TitleOfProgress(),
             .strCostTotal = PriceLook::PriceText(iGuildArmoryCosttotal(), enum_CostType::Coin),
             .strBeforeEXE = before,
             .strAfterEXE = after,
             .fExePercent = percent});
    const float to = std::lerp(Slider_GuildArmory_Exe->Min(), Slider_GuildArmory_Exe->Max(), percent / 100);
    Stop(_guildArmorySliderTween);
    Start(_guildArmorySliderTween, AnimateSliderValue(to, 0.5f));
}
void GuildArmoryCon::FollowChange(bool bIsGuildArmoryCurGroupAlermStart) {
    InitGuildArmoryAddInvenPercentBar();
    UpdateGuildArmoryAddInvenPercentBar();
    if (bIsGuildArmoryCurGroupAlermStart) ToastWords("UI.MUNPA.GuildArmory.OtherAddInvenUpdate", true);
    const bool isFull = Armories::StateOf(iGuildArmoryGroupIndex)._i32Level >= Armories::HighestLevel;
    if (!Object().ActiveInHierarchy() || !isFull) return;
    ToastWords("UI.MUNPA.GuildArmory.AddInvenCurStepMax");
    OnButtonBack_GuildArmroryAddInven_Click();
}
Routine GuildArmoryCon::AnimateSliderValue(float to, float duration) {
    const float from = Slider_GuildArmory_Exe->Value();
    float time = 0;
    while (from != to && time < duration) {
        time += Clock::UnscaledFrameTime();
        const float part = std::min(time / duration, 1.f);
        // Moves slowly at the start and at the end.
        Slider_GuildArmory_Exe->SetValue(std::lerp(from, to, part * part * (3 - 2 * part)));
        co_await NextFrame();
    }
    Slider_GuildArmory_Exe->SetValue(to);
}

void GuildArmoryCon::SetGuildArmoryCostText() {
    Text_GuildArmory_CoinCostTitle->SetText(Words("Ui.Mail.Need.Money"));
    PriceLook::ShowPrice(Text_GuildArmory_CoinCostTotal, iGuildArmoryCosttotal(), enum_CostType::Coin);
}

// --- Leaving

void GuildArmoryCon::OnButtonBack_GuildArmroryAddInven_Click() {
    // The inventory also closes the windows that belong to it, and the progress behind it.
    if (const auto inventory = Opened<UICon_Inven>(Kind::UICon_Inven)) return inventory->Close();
    GuildArmoryAddInvenBGUI_Close();
}
void GuildArmoryCon::GuildArmoryAddInvenBGUI_Close() {
    UIManager& manager = *UIManager::instance;
    if (manager.CheckUIActive(Kind::UICon_Item_Detail)) manager.UIClose(Kind::UICon_Item_Detail);
    if (const auto bulk = Opened<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList))
        ShowPart(bulk->Obj_GuildArmoryAddConfirmUI, false);
    ShowPart(Obj_GuildArmroryAddInven_UI, false);
}
