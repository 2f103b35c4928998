#include "ui/growth/meridians/ListItem_GyeongMaekOption.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/StatUnit.h"

COMPONENT(ListItem_GyeongMaekOption, ListItem,
          FIELDS(Text_Name, Text_Reward, Obj_Stat, Text_StatName, Text_StatValue, Obj_Reward, OptionList_Active,
                 Image_Reward),
          ACTIONS())

void ListItem_GyeongMaekOption::Setting(const std::string& name, const std::string& statName, int statValue,
                                        int Reward) {
    Text_Name->SetText(name);
    RewardIndex = Reward;
    RewardCheck();
    if (!Obj_Stat.Has(Temp)) return;
    const auto [stat, unit] = SplitUnit(statName);
    Text_StatName[Temp]->SetText(stat);
    const std::string value = std::to_string(statValue);
    Text_StatValue[Temp]->SetText(statValue == 0 ? ""
                                  : unit.empty() ? " " + SignedAmount(statValue)
                                                 : TextColours::Add_Increase_Tostring(value));
    Cnt = ++Temp;
}

void ListItem_GyeongMaekOption::RewardCheck() {
    Obj_Reward->SetActive(RewardIndex != 0);
    if (RewardIndex == 0) return;
    if (const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(RewardIndex, 1)) {
        Image_Reward->SetSprite(UIManager::instance->GetSprite(skill->Skill_Icon, AtlasType::BundleIconAtlas));
        Text_Reward->SetText(skill->Skill_Name);
    }
}

void ListItem_GyeongMaekOption::ActiveSet() {
    for (int i = 0; i < Obj_Stat.Count(); ++i) Obj_Stat[i]->SetActive(i < Cnt);
    Temp = 0;
}

void ListItem_GyeongMaekOption::SetActive(bool bOnOff) {
    OptionList_Active->SetActive(bOnOff);
    const enum_TextColor color = bOnOff ? enum_TextColor::Yellow : enum_TextColor::Gray;
    TextColours::SetTextColor(color, Text_Name);
    TextColours::SetTextColor(color, Text_Reward);
    for (const auto* labels : {&Text_StatName, &Text_StatValue})
        for (const Ref<Text>& label : *labels) TextColours::SetTextColor(color, label);
}
