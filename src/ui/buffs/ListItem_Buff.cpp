/*
 * Fills one row of the buff list and answers a press on it. A buff with a time is kept in shown
 * and read again ten times a second, while skills and lasting effects go through ShowLasting,
 * which stops that clock. Each way of filling the row also stores explain, a function that opens
 * the matching details, so a press need not know what the row stands for. Rows are used again for
 * other effects, so each filling must replace what the previous one left.
 */
#include "ui/buffs/ListItem_Buff.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Text.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/UICon_Buff.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/older/skills/BuffListUIContainer.h"

COMPONENT(ListItem_Buff, Component, FIELDS(Image_Icon, Text_Name, Text_Buff, Text_Time, fRemainT),
          ACTIONS(ClickListItem, SetTime, SetTime_Interface))
OPTIONAL(ListItem_Buff, fRemainT, SetTime) // for layouts

std::string ListItem_Buff::InOneLine(const std::string& effects) {
    // Empty lines are dropped first, so that they don't take up one of the three places.
    constexpr int Most = 3;
    List<std::string> lines;
    for (const std::string& line : SplitLines(effects))
        if (!Trim(line).empty()) lines.Add(Trim(line));
    return ListText(lines, Most);
}

// Doesn't make the row visible: the caller does so beforehand. The row hides itself here if the
// buff no longer counts, and then no clock is started.
void ListItem_Buff::SetListItem(const std::shared_ptr<IBuff_Base>& record) {
    DrawBuffIcon(Image_Icon, *record);
    Text_Name->SetText(record->GetName());
    WriteEffects(record->GetExplain());
    shown = record;
    explain = [record](BuffDetailUIContainer& details) { details.DetailOpen(record); };
    if (!record->bHasBuff()) return Object().SetActive(false);
    CancelDelayed("SetTime_Interface");
    // Called once directly, as the first repeat comes only after 0.1 seconds and the row would
    // show the time of its previous effect until then.
    SetTime_Interface();
    Repeat("SetTime_Interface", 0.1f, 0.1f);
}

void ListItem_Buff::WriteEffects(const std::string& effects) {
    constexpr float Height = 100, Line = 22; // of a row with one line; of each further line
    Text_Buff->SetText(effects);
    const Ref<LayoutElement> room = GetComponent<LayoutElement>();
    if (!room) return;
    // Three lines of effects have two further ones, which makes the row 100 + 22 * 2 = 144 high.
    // The lower limit of 0 keeps a row without text at 100.
    const int more = std::max(SplitLines(Trim(effects)).Count() - 1, 0);
    const Vector2 size{room->Preferred().X, Height + Line * static_cast<float>(more)};
    room->SetPreferred(size);
    room->SetLeast(size);
}

void ListItem_Buff::SetSkillListItem(int skill, const std::string& strName) {
    const _TextData_SKillInfo_New* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    // Null if there is no raised row for the skill; the row then shows its name without effects.
    const _TextData_SKillInfo_New* held = HeldSkills::RaisedRow(skill);
    const bool isTrained = first && first->_SkillDetailType != SkillType_New::Passive;
    ShowSkillPicture(Image_Icon, skill);
    ShowLasting(isTrained ? strName + " " + Words("UI.Skill.Tap.UpgradeEff") : strName,
                held ? held->Get_SkillEffectBuffUI() : "");
    // Keeps only the number and looks the skill up when the row is pressed, so the details show
    // the rank held at that moment.
    explain = [skill](BuffDetailUIContainer& details) {
        if (const _TextData_SKillInfo_New* now = HeldSkills::RaisedRow(skill))
            details.DetailOpen(now->Skill_Name, now->Get_SkillEffectBuffUI());
    };
}
void ListItem_Buff::SetContentListItem(enum_AddEffectType content, const std::string& strIcon,
                                       const std::string& strName) {
    DrawBuffIcon(Image_Icon, BuffPicture{strIcon, AtlasType::BundleIconAtlas});
    ShowLasting(strName, AdditionalEffects::Describe(content));
    explain = [content, strName](BuffDetailUIContainer& details) {
        details.DetailOpen(strName, AdditionalEffects::Describe(content));
    };
}
void ListItem_Buff::ShowLasting(const std::string& name, const std::string& effects) {
    Object().SetActive(true);
    shown = nullptr;
    Text_Name->SetText(name);
    WriteEffects(InOneLine(WithoutEmptyDecimals(effects)));
    Text_Time->SetText("");
    CancelDelayed("SetTime_Interface");
}

// Once the buff has ended, both shown and explain are dropped: the record is released, and a press
// on the row does nothing from then on.
void ListItem_Buff::SetTime_Interface() {
    if (shown && shown->bHasBuff()) {
        DrawBuffIcon(Image_Icon, *shown);
        return Text_Time->SetText(shown->GetText_Time());
    }
    Text_Time->SetText(NoneText);
    shown = nullptr;
    explain = nullptr;
    CancelDelayed("SetTime_Interface");
}

// The time is written before it is lowered. From 2, the calls show 2, 1 and 0, and the fourth
// hides the row.
void ListItem_Buff::SetTime() {
    if (fRemainT < 0) return Object().SetActive(false);
    Text_Time->SetText(TimeLeftText(fRemainT, TimeForm::ClockWithHours));
    fRemainT -= 1;
}

void ListItem_Buff::ClickListItem() {
    if (!explain) return; // the effect has ended
    // The newer window gets the row itself, because it moves its frame there before it calls
    // ExplainIn. The older one has only the details filled.
    if (const auto window = Object().GetComponentInParent<UICon_Buff>())
        window->BuffDetialInfo(*this);
    else if (const auto older = Object().GetComponentInParent<BuffListUIContainer>())
        ExplainIn(*older->BuffDetailUIContainer_);
}
void ListItem_Buff::ExplainIn(BuffDetailUIContainer& details) const {
    if (explain) explain(details);
}
