// One of the clan's armories: its progress, and buttons to open it, to give items to it, and to see its stats and its
// givers.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Clans.h"

class Button;
class GuildArmoryCon;
class Image;
class Slider;
class Text;

class ListItem_GuildArmory : public Component {
public:
    void SetGuildArmoryList(GuildArmoryTab GuildArmoryTabType, int iGuildArmory_GroupIndex); // shows that armory
    // The date in Korean time. expireUnixTimestamp may count in seconds or milliseconds.
    static std::string GetGuildArmoryExpireDateStringKst(int64_t expireUnixTimestamp);

    // --- The buttons of the row
    void OnClickGuildArmoryRockOpenButton();
    void OnClickGuildArmoryAddItemButton();
    void OnClickGuildArmoryBenefitButton();
    void OnClickGuildArmoryContributionButton();

    Ref<Button> Button_GuildArmoryAddItem, Button_GuildArmory_Benefit, Button_GuildArmory_Contribution;
    Ref<Image> Image_GuildArmory_MainIcon;
    Ref<Text> Text_GuildArmory_MainTitle, Text_GuildArmory_Time, Text_GuildArmory_SubTitle, Text_GuildArmory_StepValue;
    Ref<Slider> Slider_GuildArmory_Exe;
    Ref<Text> Text_GuildArmory_Exe_Percent;
    Ref<SceneObject> Obj_GuildArmory_Rock; // covers an armory that isn't open yet
    Ref<Text> Text_GuildArmory_RockMain_Text, Text_GuildArmory_Rock_Text, Text_GuildArmory_RockOpen_Text;
    Ref<Button> Button_GuildArmory_RockOpen;
    Ref<Text> Text_GuildArmory_RockOpenButton;
    Ref<SceneObject> Obj_GuildArmory_EventTimeEndRock; // covers an armory whose time is over
    Ref<Text> Text_GuildArmory_EventTimeEndRockMain_Text, Text_GuildArmory_EventTimeEndRock_Text,
        Text_GuildArmory_EventTimeEndRockOpen_Text;
    GuildArmoryTab eCurGuildArmoryTab{};
    int iGuildArmory_GroupIndex = 0; // the armory, counted from 0
    int iGuildArmory_StepLevel = 0;  // its level

    ListItem_GuildArmory() : Component(Steps::None) {}

private:
    // Write the labels of the two covers; they don't show them.
    void GuildArmoryRockUI_Init(const std::string& strGuildArmoryName);
    void GuildArmoryEventTimeEndRockUI_Init(const std::string& strGuildArmoryName);
    void ApplyGuildAromryExePercent(float percent0to100);
    void SetActiveGuildArmoryInfoUI(bool bIsActived);
    static Ref<GuildArmoryCon> Page(); // null while the clan's window is closed
};
