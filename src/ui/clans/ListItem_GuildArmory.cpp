#include "ui/clans/ListItem_GuildArmory.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "ui/clans/Armories.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_GuildArmory, Component,
          FIELDS(Button_GuildArmoryAddItem, Button_GuildArmory_Benefit, Button_GuildArmory_Contribution,
                 Image_GuildArmory_MainIcon, Text_GuildArmory_MainTitle, Text_GuildArmory_Time,
                 Text_GuildArmory_SubTitle, Text_GuildArmory_StepValue, Slider_GuildArmory_Exe,
                 Text_GuildArmory_Exe_Percent, Obj_GuildArmory_Rock, Text_GuildArmory_RockMain_Text,
                 Text_GuildArmory_Rock_Text, Text_GuildArmory_RockOpen_Text, Button_GuildArmory_RockOpen,
                 Text_GuildArmory_RockOpenButton, Obj_GuildArmory_EventTimeEndRock,
                 Text_GuildArmory_EventTimeEndRockMain_Text, Text_GuildArmory_EventTimeEndRock_Text,
                 Text_GuildArmory_EventTimeEndRockOpen_Text),
          ACTIONS(OnClickGuildArmoryRockOpenButton, OnClickGuildArmoryAddItemButton, OnClickGuildArmoryBenefitButton,
                  OnClickGuildArmoryContributionButton))

// --- What the row shows

void ListItem_GuildArmory::SetGuildArmoryList(GuildArmoryTab GuildArmoryTabType, int group) {
    eCurGuildArmoryTab = GuildArmoryTabType;
    iGuildArmory_GroupIndex = group;
    iGuildArmory_StepLevel = Armories::StateOf(group)._i32Level;
    const _TextData_GuildArmory* row = Armories::RowOf(group);
    const int end = row ? row->iGuildArmoryEndTimeStamp : 0;

    Image_GuildArmory_MainIcon->SetSprite(
        UIManager::instance->GetSprite(row ? row->strGuildArmoryImageName : "", AtlasType::BundleUIAtlas));
    const std::string title = Armories::NameOf(group);
    Text_GuildArmory_MainTitle->SetText(title);
    GuildArmoryRockUI_Init(title);
    GuildArmoryEventTimeEndRockUI_Init(title);

    ApplyGuildAromryExePercent(iGuildArmory_StepLevel < Armories::HighestLevel ? Armories::Progress(group) : 0);
    Text_GuildArmory_Time->SetText(end != 0 ? GetGuildArmoryExpireDateStringKst(end) : "");

    const bool isOpen = Armories::IsOpened(group), hasEnded = end > 0 && Armories::HasPassed(end);
    if (!isOpen) Button_GuildArmory_RockOpen->SetInteractable(UICon_Munpa::May(ClanRight::OpenArmories));
    SetActiveGuildArmoryInfoUI(isOpen && !hasEnded);
    ShowPart(Text_GuildArmory_Time, !hasEnded);
    ShowPart(Obj_GuildArmory_Rock, !isOpen && !hasEnded);
    ShowPart(Obj_GuildArmory_EventTimeEndRock, hasEnded);
}

void ListItem_GuildArmory::GuildArmoryRockUI_Init(const std::string& strGuildArmoryName) {
    Text_GuildArmory_RockMain_Text->SetText(strGuildArmoryName);
    Text_GuildArmory_Rock_Text->SetText(Words("UI.MUNPA.GuildArmory.OpenAfterUse"));
    Text_GuildArmory_RockOpen_Text->SetText(Words("UI.MUNPA.GuildArmory.NeedMunjuOpen"));
    Text_GuildArmory_RockOpenButton->SetText(Words("UI.MUNPA.GuildArmory.OpenButton"));
}
void ListItem_GuildArmory::GuildArmoryEventTimeEndRockUI_Init(const std::string& strGuildArmoryName) {
    Text_GuildArmory_EventTimeEndRockMain_Text->SetText(strGuildArmoryName);
    Text_GuildArmory_EventTimeEndRock_Text->SetText(Words("UI.MUNPA.GuildArmory.EndEvent"));
    Text_GuildArmory_EventTimeEndRockOpen_Text->SetText(Words("UI.MUNPA.GuildArmory.NotTime"));
}

void ListItem_GuildArmory::ApplyGuildAromryExePercent(float percent0to100) {
    const float percent = std::clamp(percent0to100, 0.f, 100.f);
    Slider_GuildArmory_Exe->SetNormalizedValue(percent / 100);
    Text_GuildArmory_Exe_Percent->SetText(ProgressText(percent / 100.0));
}
void ListItem_GuildArmory::SetActiveGuildArmoryInfoUI(bool bIsActived) {
    Text_GuildArmory_SubTitle->SetText(Words("ListItem_GuildArmory.SetActiveGuildArmoryInfoUI.242.42"));
    Text_GuildArmory_StepValue->SetText(
        StageText(iGuildArmory_StepLevel, "ListItem_GuildArmory.SetActiveGuildArmoryInfoUI.246.68"));
    for (const Ref<Text>& label : {Text_GuildArmory_MainTitle, Text_GuildArmory_SubTitle, Text_GuildArmory_StepValue,
                                   Text_GuildArmory_Exe_Percent})
        ShowPart(label, bIsActived);
    ShowPart(Slider_GuildArmory_Exe, bIsActived);
}

std::string ListItem_GuildArmory::GetGuildArmoryExpireDateStringKst(int64_t expireUnixTimestamp) {
    const std::string format = Words("ListItem_GuildArmory.GetGuildArmoryExpireDateStringKst.267.35");
    const DateTime end = DateTime::FromUnixSeconds(static_cast<double>(Armories::ToSeconds(expireUnixTimestamp)));
    return FormatText("{0:" + format + "}", end.AddHours(Limits::KoreaAhead));
}

// --- The buttons of the row

Ref<GuildArmoryCon> ListItem_GuildArmory::Page() {
    const Ref<UICon_Munpa> clan = Opened<UICon_Munpa>(enum_UICon::UICon_Munpa);
    return clan ? clan->GuildArmoryCon : nullptr;
}

void ListItem_GuildArmory::OnClickGuildArmoryRockOpenButton() {
    if (iGuildArmory_GroupIndex > 0 && !Armories::IsOpened(iGuildArmory_GroupIndex - 1))
        return ToastWords("UI.MUNPA.GuildArmory.BeforeOpen");
    if (const auto page = Page()) page->OnGuildArmoryRockOpen_ButtonClick(iGuildArmory_GroupIndex);
}

void ListItem_GuildArmory::OnClickGuildArmoryAddItemButton() {
    if (IsShown(Obj_GuildArmory_Rock) || IsShown(Obj_GuildArmory_EventTimeEndRock)) return;
    if (eCurGuildArmoryTab == GuildArmoryTab::ArmoryList) {
        if (iGuildArmory_StepLevel >= Armories::HighestLevel) return ToastWords("UI.MUNPA.GuildArmory.StepMax");
        if (const auto page = Page()) page->OnGuildArmoryAddInvenOpen_ButtoniClick(iGuildArmory_GroupIndex);
    }
    // The inventory takes a moment to open, so the button rests for a second. In the tab of benefits that is all it
    // does. The timer runs on when the player leaves the page, so he finds the button usable again.
    Button_GuildArmoryAddItem->SetInteractable(false);
    After("WaitGuildArmoryAddInvenBGUI_OpenRockDelay", 1, [this] { Button_GuildArmoryAddItem->SetInteractable(true); });
}

void ListItem_GuildArmory::OnClickGuildArmoryBenefitButton() {
    if (const auto page = Page()) page->SetGuildArmoryBenefitOpenUI(iGuildArmory_GroupIndex, iGuildArmory_StepLevel);
}
void ListItem_GuildArmory::OnClickGuildArmoryContributionButton() {
    if (const auto page = Page()) page->SetGuildArmoryContributionOpenUI();
}
