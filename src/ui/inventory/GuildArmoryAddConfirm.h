// The last question before items go to the clan's armory. It lies over the list of those that were chosen
// (UICon_Confirm_TradeList).
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemLiveData_New;
class Slider;
class Text;

class GuildArmoryAddConfirm : public Component {
public:
    using Gifts = Dictionary<std::shared_ptr<ItemLiveData_New>, int>; // how many of each item
    // What the gifts cost, and how far they bring the armory.
    struct Effect {
        std::string strTitleEXE; // the heading of the armory's progress
        std::string strCostTotal, strBeforeEXE, strAfterEXE;
        float fExePercent = 0; // how far the bar is filled then
    };
    void SetGuildArmoryAddConifrmUIInit(const Effect& effect); // writes all texts but the names of the gifts
    void SetGuildArmoryAddConifrmUIOpen(const Gifts& gifts);   // asks about these items
    void ClickGuildArmoryAddConfirm();
    void ClickGuildArmoryAddCancel();

    Ref<Text> Text_GuildArmoryAddConfirm_Title, Text_GuildArmoryAddConfirm_Armory, Text_GuildArmoryAddConfirm_Items,
        Text_GuildArmoryAddConfirm_Middel, Text_GuildArmoryAddConfirm_AddButton, Text_GuildArmoryAddConfirm_Cost_Title,
        Text_GuildArmoryAddConfirm_Cost_Total, Text_GuildArmoryAddConfirm_Exe_Title,
        Text_GuildArmoryAddConfirm_Before_Exe_Percent, Text_GuildArmoryAddConfirm_After_Exe_Percent;
    Ref<Slider> Slider_GuildArmoryAddConfirm_Exe;

    GuildArmoryAddConfirm() : Component(Steps::None) {}
};
