// The last question before items go to the clan's armory.
#include "ui/inventory/UICon_Confirm_TradeList.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/ChosenNames.h"
#include "ui/inventory/ClanArmory.h"
#include "ui/inventory/UICon_Inven.h"

// Only writes the texts and the slider, and leaves the panel as it is, shown or hidden. The caller
// hands over finished strings. fExePercent goes to the slider unchanged, so it must already be in
// the slider's own range and agree with the before and after texts.
void UICon_Confirm_TradeList::SetGuildArmoryAddConifrmUIInit(const std::string& strTitleEXE,
                                                             const std::string& strCostTotal,
                                                             const std::string& strBeforeEXE,
                                                             const std::string& strAfterEXE, float fExePercent) {
    auto text = [](const char* key) { return GameMain::GetTranslationFile(key); };
    Text_GuildArmoryAddConfirm_Title->SetText(text("UI.MUNPA.GuildArmory.AddConfirm.3"));
    Text_GuildArmoryAddConfirm_Armory->SetText(ClanArmoryName());
    Text_GuildArmoryAddConfirm_Middel->SetText(text("UI.MUNPA.GuildArmory.AddConfirm.5"));
    Text_GuildArmoryAddConfirm_AddButton->SetText(text("UI.MUNPA.GuildArmory.AddConfirm.4"));
    Text_GuildArmoryAddConfirm_Cost_Title->SetText(text("Ui.Mail.Need.Money"));
    Text_GuildArmoryAddConfirm_Exe_Title->SetText(strTitleEXE);
    Text_GuildArmoryAddConfirm_Cost_Total->SetText(strCostTotal);
    Text_GuildArmoryAddConfirm_Before_Exe_Percent->SetText(strBeforeEXE);
    Text_GuildArmoryAddConfirm_After_Exe_Percent->SetText(strAfterEXE);
    Slider_GuildArmoryAddConfirm_Exe->SetValue(fExePercent);
}
// Reads the choice at the moment of opening, so the panel names what is chosen now. Things() is
// null while goods of a store are chosen, and then the line of names stays empty. The names are
// written before the panel is shown.
void UICon_Confirm_TradeList::SetGuildArmoryAddConifrmUIOpen() {
    const auto things = Things();
    Text_GuildArmoryAddConfirm_Items->SetText(things ? ChosenNames(things->MakeDeleValue()) : "");
    ShowPart(Obj_GuildArmoryAddConfirmUI, true);
}

void UICon_Confirm_TradeList::ClickGuildArmoryAddCancel() {
    ShowPart(Obj_GuildArmoryAddConfirmUI, false);
}

// Checks everything again at the press, since windows and money can change while the question is
// open. The clan window must be open with its armory, because cost and progress are read from
// there. No branch here hides the panel.
void UICon_Confirm_TradeList::ClickGuildArmoryAddConfirm() {
    const Ref<UICon_Munpa> clan = Opened<UICon_Munpa>(enum_UICon::UICon_Munpa);
    const Ref<GuildArmoryCon> armory = clan ? clan->GuildArmoryCon : nullptr;
    if (!armory) return;
    // Having exactly the cost is enough: with a cost of 500, 499 coins bring the message and 500
    // go on.
    if (Game().money < armory->iGuildArmoryCosttotal)
        return ToastShortage(enum_CostType::Coin, armory->iGuildArmoryCosttotal, "SYSTEM.ERROR.NotEnoughGoods");
    UIManager& manager = *UIManager::instance;
    // The inventory does the sending, so without an active one nothing is sent.
    if (!manager.IsUIConActive(enum_UICon::UICon_Inven)) return;
    const Ref<UICon_Inven> inventory = manager.Find<UICon_Inven>(enum_UICon::UICon_Inven);
    // Somebody else has just given items: the player sees the new progress for a moment first.
    if (armory->bIsGuildArmoryDataUpdated)
        inventory->StartSendGuildArmoryAddInvenButtonEvent();
    else
        inventory->OnGuildArmoryAddConfirmButtonClick();
}
