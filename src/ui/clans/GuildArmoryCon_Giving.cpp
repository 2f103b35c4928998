// Giving items to an armory: shows the progress that the items chosen in the inventory will bring, and what giving them
// costs.
#include "ui/clans/GuildArmoryCon.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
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
    ForgetChosen();
    UICon_Inven::OpenForArmory();
}
void GuildArmoryCon::ForgetChosen() {
    iGuildArmoryCosttotal = 0;
    iGuildArmoryAfterPointTotal = 0;
}
void GuildArmoryCon::CoGuildArmoryAddInvenBGUI_Open() {
    Start(WaitGuildArmoryAddInvenBGUI_Open());
}
Routine GuildArmoryCon::WaitGuildArmoryAddInvenBGUI_Open() {
    ForgetChosen();
    bIsGuildArmoryDataUpdated = false;
    InitGuildArmoryAddInvenPercentBar();
    co_await Seconds(0.2f); // items chosen within this time are counted as well
    ShowPart(Obj_GuildArmroryAddInven_UI, true);
    // What others have given meanwhile is no news for the player, who hasn't seen the armory's progress before.
    FollowChange(false);
}

// --- The progress

float GuildArmoryCon::fGuildArmoryLogicalPercent() const {
    return Armories::Progress(iGuildArmoryGroupIndex, std::max(iGuildArmoryAfterPointTotal, 0.f));
}

void GuildArmoryCon::InitGuildArmoryAddInvenPercentBar() {
    const float percent = std::clamp(Armories::Progress(iGuildArmoryGroupIndex), 0.f, 100.f);
    Text_GuildArmory_Exe_Title->SetText(GameMain::GetTranslationFile("UI.MUNPA.GuildArmory.Prograss"));
    Text_GuildArmory_Name->SetText(Armories::NameOf(iGuildArmoryGroupIndex));
    SetGuildArmoryCostText();
    const float min = Slider_GuildArmory_Exe->Min(), max = Slider_GuildArmory_Exe->Max();
    Slider_GuildArmory_Exe->SetSilently(min + (max - min) * percent / 100);
    for (const Ref<Text>& label : {Text_GuildArmory_Before_Exe_Percent, Text_GuildArmory_After_Exe_Percent})
        label->SetText(Armories::ProgressText(percent));
}

void GuildArmoryCon::UpdateGuildArmoryAddInvenPercentBar(float fPoint, int iCostValue, bool bIncrease) {
    const int sign = bIncrease ? 1 : -1;
    iGuildArmoryCosttotal += sign * iCostValue;
    iGuildArmoryAfterPointTotal += static_cast<float>(sign) * fPoint;
    ShowProgress();
}
void GuildArmoryCon::ShowProgress() {
    SetGuildArmoryCostText();
    const float percent = std::clamp(fGuildArmoryLogicalPercent(), 0.f, 100.f);
    Text_GuildArmory_After_Exe_Percent->SetText(Armories::ProgressText(percent));

    const float to = std::lerp(Slider_GuildArmory_Exe->Min(), Slider_GuildArmory_Exe->Max(), percent / 100);
    if (const auto bulk = Opened<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList))
        bulk->Obj_GuildArmoryAddConfirmUI->SetGuildArmoryAddConifrmUIInit(
            Text_GuildArmory_Exe_Title->GetText(), PriceLook::PriceText(iGuildArmoryCosttotal, enum_CostType::Coin),
            Text_GuildArmory_Before_Exe_Percent->GetText(), Text_GuildArmory_After_Exe_Percent->GetText(), percent);
    Stop(_guildArmorySliderTween);
    Start(_guildArmorySliderTween, AnimateSliderValue(to, 0.5f));
}
void GuildArmoryCon::FollowChange(bool bIsGuildArmoryCurGroupAlermStart) {
    InitGuildArmoryAddInvenPercentBar();
    ShowProgress();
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
    Text_GuildArmory_CoinCostTitle->SetText(GameMain::GetTranslationFile("Ui.Mail.Need.Money"));
    PriceLook::ShowPrice(Text_GuildArmory_CoinCostTotal, std::max(iGuildArmoryCosttotal, 0), enum_CostType::Coin);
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
    ForgetChosen();
    ShowPart(Obj_GuildArmroryAddInven_UI, false);
}
