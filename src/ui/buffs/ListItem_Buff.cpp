#include "ui/buffs/ListItem_Buff.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/UICon_Buff.h"
#include "ui/framework/UIManager.h"
#include "ui/older/skills/BuffListUIContainer.h"

COMPONENT(ListItem_Buff, Component, FIELDS(Image_Icon, Text_Name, Text_Buff, Text_Time),
          ACTIONS(ClickListItem, SetTime_Interface))

std::string ListItem_Buff::InOneLine(const std::string& effects) {
    constexpr int Most = 3;
    List<std::string> lines;
    for (const std::string& line : SplitLines(effects))
        if (!Trim(line).empty()) lines.Add(Trim(line));
    const bool isMore = lines.Count() > Most;
    while (lines.Count() > Most) lines.RemoveAt(lines.Count() - 1);
    return Join(lines, ", ") + (isMore ? " …" : "");
}

std::string ListItem_Buff::TimeOf(IBuff_Base& record) {
    const bool isOfTable = dynamic_cast<csBuff_ApplyInfo*>(&record) != nullptr; // others count by other numbers
    const _TextData_BuffInfo* row =
        isOfTable ? TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(record.i32Index()) : nullptr;
    return row && row->iBuff_From == _TextData_BuffInfo::FromSystemForGood ? "" : record.GetText_Time();
}

void ListItem_Buff::SetListItem(const std::shared_ptr<IBuff_Base>& record) {
    Image_Icon->SetSprite(UIManager::instance->GetSprite(record->GetSprite()));
    Text_Name->SetText(record->GetName());
    Text_Buff->SetText(record->GetExplain());
    shown = record;
    Index = 0;
    Type = Record;
    if (!record->bHasBuff()) return Object().SetActive(false);
    CancelDelayed("SetTime_Interface");
    SetTime_Interface();
    Repeat("SetTime_Interface", 0.1f, 0.1f);
}

void ListItem_Buff::SetContentListItem(int iType, int iContentIndex, const std::string& strIcon,
                                       const std::string& strName) {
    Object().SetActive(true);
    Index = iContentIndex;
    Type = iType;
    std::string name = strName, effects;
    if (iType == Content) {
        effects = AdditionalEffects::Describe(enum_AddEffectType{iContentIndex});
        Image_Icon->SetSprite(UIManager::instance->GetSprite(strIcon, AtlasType::BundleIconAtlas));
    } else if (iType == Skill) {
        const _TextData_SKillInfo_New* row =
            TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(iContentIndex, -1);
        if (row && row->_SkillDetailType != SkillType_New::Passive)
            name += " " + GameMain::GetTranslationFile("UI.Skill.Tap.UpgradeEff");
        if (const _TextData_SKillInfo_New* held = HeldSkills::RaisedRow(iContentIndex))
            effects = held->Get_SkillEffectBuffUI();
        Image_Icon->SetSprite(UIManager::instance->GetSprite(strIcon, AtlasType::BundleSkill));
    }
    Text_Name->SetText(name);
    Text_Buff->SetText(InOneLine(effects));
    Text_Time->SetText("");
    CancelDelayed("SetTime_Interface");
}

void ListItem_Buff::SetTime_Interface() {
    if (shown && shown->bHasBuff()) return Text_Time->SetText(TimeOf(*shown));
    Text_Time->SetText("-");
    shown = nullptr;
    CancelDelayed("SetTime_Interface");
}

void ListItem_Buff::ClickListItem() {
    const auto window = Object().GetComponentInParent<UICon_Buff>();
    const auto older = Object().GetComponentInParent<BuffListUIContainer>();
    const bool isRecord = Type == Record;
    if (isRecord && !shown) return;
    if (window && isRecord)
        window->BuffDetialInfo(&Object(), shown);
    else if (window)
        window->BuffDetialInfo(&Object(), Type, Index);
    else if (older && isRecord)
        older->BuffDetailUIContainer_->DetailOpen(shown);
    else if (older)
        older->BuffDetailUIContainer_->DetailOpen(Type, Index);
}
