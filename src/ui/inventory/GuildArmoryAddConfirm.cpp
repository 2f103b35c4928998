/*
 * Fills in the question about gifts to the armory and passes the answer to the bag. Showing it
 * takes two calls: SetGuildArmoryAddConifrmUIInit writes the costs and the progress, then
 * SetGuildArmoryAddConifrmUIOpen writes the names and makes it visible. The second doesn't touch
 * the numbers, so the first has to be called again whenever the gifts change. Nothing is sent from
 * here.
 */
#include "ui/inventory/GuildArmoryAddConfirm.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/framework/OpenWindows.h"
#include "ui/inventory/ChosenNames.h"
#include "ui/inventory/ClanArmory.h"
#include "ui/inventory/UICon_Inven.h"

COMPONENT(GuildArmoryAddConfirm, Component,
          FIELDS(Text_GuildArmoryAddConfirm_Title, Text_GuildArmoryAddConfirm_Armory, Text_GuildArmoryAddConfirm_Items,
                 Text_GuildArmoryAddConfirm_Middel, Text_GuildArmoryAddConfirm_AddButton,
                 Text_GuildArmoryAddConfirm_Cost_Title, Text_GuildArmoryAddConfirm_Cost_Total,
                 Text_GuildArmoryAddConfirm_Exe_Title, Text_GuildArmoryAddConfirm_Before_Exe_Percent,
                 Text_GuildArmoryAddConfirm_After_Exe_Percent, Slider_GuildArmoryAddConfirm_Exe),
          ACTIONS(ClickGuildArmoryAddConfirm, ClickGuildArmoryAddCancel))

void GuildArmoryAddConfirm::SetGuildArmoryAddConifrmUIInit(const Effect& effect) {
    Text_GuildArmoryAddConfirm_Title->SetText(Words("UI.MUNPA.GuildArmory.AddConfirm.3"));
    // Empty if the clan window can't be found.
    Text_GuildArmoryAddConfirm_Armory->SetText(ClanArmoryName());
    Text_GuildArmoryAddConfirm_Middel->SetText(Words("UI.MUNPA.GuildArmory.AddConfirm.5"));
    Text_GuildArmoryAddConfirm_AddButton->SetText(Words("UI.MUNPA.GuildArmory.AddConfirm.4"));
    Text_GuildArmoryAddConfirm_Cost_Title->SetText(Words("Ui.Mail.Need.Money"));
    Text_GuildArmoryAddConfirm_Cost_Total->SetText(effect.strCostTotal);
    Text_GuildArmoryAddConfirm_Exe_Title->SetText(effect.strTitleEXE);
    Text_GuildArmoryAddConfirm_Before_Exe_Percent->SetText(effect.strBeforeEXE);
    Text_GuildArmoryAddConfirm_After_Exe_Percent->SetText(effect.strAfterEXE);
    // The percentage becomes a fraction for the slider: 45 gives 0.45.
    Slider_GuildArmoryAddConfirm_Exe->SetNormalizedValue(effect.fExePercent / 100);
}
void GuildArmoryAddConfirm::SetGuildArmoryAddConifrmUIOpen(const Gifts& gifts) {
    // Written before the object is shown, so that the names of earlier gifts don't appear.
    Text_GuildArmoryAddConfirm_Items->SetText(ChosenNames(gifts));
    Object().SetActive(true);
}

void GuildArmoryAddConfirm::ClickGuildArmoryAddCancel() {
    // The question closes even if the bag isn't visible; only the message to the bag depends on
    // that.
    Object().SetActive(false);
    if (const auto bag = Visible<UICon_Inven>(enum_UICon::UICon_Inven)) bag->StopSendGuildArmoryAddInvenButtonEvent();
}
void GuildArmoryAddConfirm::ClickGuildArmoryAddConfirm() {
    // Unlike the cancel button, this doesn't hide the question itself. Without a visible bag the
    // press has no effect.
    if (const auto bag = Visible<UICon_Inven>(enum_UICon::UICon_Inven)) bag->StartSendGuildArmoryAddInvenButtonEvent();
}
