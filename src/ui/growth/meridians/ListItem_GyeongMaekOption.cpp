/*
 * Fills one row of the meridian window from a point in the table: its name, its stats and the
 * skill it may give. Setting writes the texts and hides the stat lines that the point doesn't use,
 * while SetActive only switches the mark of an open point and recolours the labels. The window
 * calls both, since neither does the other's work.
 */
#include "ui/growth/meridians/ListItem_GyeongMaekOption.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(ListItem_GyeongMaekOption, ListItem,
          FIELDS(Text_Name, Text_Reward, Obj_Stat, Text_StatName, Text_StatValue, Obj_Reward, OptionList_Active,
                 Image_Reward),
          ACTIONS())

static std::string Add_Increase_Tostring(const std::string& A) {
    return A + "%";
}
// Percentages have no sign here, unlike in all other windows.
static std::string ValueText(int value, bool hasUnit) {
    // A value of 0 is left blank, even with a unit.
    if (value == 0) return "";
    return hasUnit ? Add_Increase_Tostring(StatNumber(value, StatDigits::Plain)) : " " + StatInColumn(value);
}
void ListItem_GyeongMaekOption::Setting(const _TextData_GyeongMaekInfo& point) {
    Text_Name->SetText(point.GyMk_StepName);
    RewardCheck(point.RewardIndex);
    for (int i = 0; i < Obj_Stat.Count(); ++i) Obj_Stat[i]->SetActive(i < point.dic_Stat.Count());
    int line = 0;
    for (const auto& [stat, value] : point.dic_Stat) {
        // A point with more stats than the row has lines shows the first ones, and the rest are
        // left out.
        if (!Obj_Stat.Has(line)) return;
        const auto [name, unit] = NameAndUnit(stat);
        Text_StatName[line]->SetText(name);
        // line moves on only here, so the name above and this value share one index.
        Text_StatValue[line++]->SetText(ValueText(value, !unit.empty()));
    }
}

void ListItem_GyeongMaekOption::RewardCheck(int skill) {
    Obj_Reward->SetActive(skill != 0);
    if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, 1)) {
        ShowSkillPicture(Image_Reward, skill);
        Text_Reward->SetText(row->Skill_Name);
    }
}

// Not the visibility of the row, which goes through Object().SetActive.
void ListItem_GyeongMaekOption::SetActive(bool bOnOff) {
    OptionList_Active->SetActive(bOnOff);
    const auto paint = [bOnOff](const Ref<Text>& label) {
        TextColours::PaintReached(label, bOnOff, TextColours::EffectsOf::Meridians);
    };
    paint(Text_Name);
    paint(Text_Reward);
    for (const auto* labels : {&Text_StatName, &Text_StatValue})
        for (const Ref<Text>& label : *labels) paint(label);
}
