/*
 * Fills the row of one collection with its title, its stats and its members. SpiritSetRow::Show
 * writes the row and then lets each used place show its member; the derived classes only say where
 * the icons and places are. A member looks up its spirit through its own icon, so the indices in
 * the set must be of the same kind as the icon.
 */
#include "ui/growth/guardians/SpiritCollectionRows.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/LineLayout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "tables/growth/SpiritSets.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"

COMPONENT(SpiritSetMember, ListItem, FIELDS(Image_NoReg, Image_Complete, _GradeEffect, Text_Name), ACTIONS())
COMPONENT(SpiritSetRow, ListItem, FIELDS(Text_Title, Image_Complete), ACTIONS())
COMPONENT(ListItem_Suho_Sujib_Each, SpiritSetMember, FIELDS(SuhoIcon), ACTIONS())
COMPONENT(ListItem_Suho_Sujib, SpiritSetRow, FIELDS(ListItem_Suho_Sujib_Each), ACTIONS())
COMPONENT(ListItem_Transform_Sujib_Each, SpiritSetMember, FIELDS(TransformIcon), ACTIONS())
COMPONENT(ListItem_Transform_Sujib, SpiritSetRow, FIELDS(ListItem_Transform_Sujib_Each), ACTIONS())

// The names are wider than the pictures, so a row with few members spreads them.
static void SpreadMembers(const SpiritSetMember& first, int count) {
    // Divides the free width among the gaps, within these limits. In a row 500 wide, three members
    // of 100 leave 200 for two gaps; the resulting 100 is cut to 40. Five members leave 0, which
    // is raised to 8, so they reach past the row. A single member counts as one gap, which avoids
    // a division by zero.
    constexpr float Least = 8, Most = 40;
    const Ref<SceneObject> row = first.Object().Parent();
    const float left = row->Rectangle()->Width() - static_cast<float>(count) * first.Object().Rectangle()->Width();
    row->GetComponent<LineLayout>()->SetSpacing(
        std::clamp(left / static_cast<float>(std::max(count - 1, 1)), Least, Most));
}

void SpiritSetRow::Show(const SpiritSet& set, bool isComplete) {
    ShowPart(Image_Complete, isComplete);
    List<std::string> lines;
    for (const auto& [stat, value] : set.Stats)
        lines.Add(fmt::format("<size={}>{}</size>", Text_Title->FontSize() - 2, StatGainText(stat, value)));
    Text_Title->SetText(TextColours::InColourOfRank(set.Grade, set.Name) + "\n" +
                        TextColours::RichTextColor(TextColours::Bright, Join(lines, "\n")));
    const auto members = Members();
    // Goes through the places and not the members, so that places beyond the end of the set are
    // hidden. Members for which the row has no place aren't shown.
    for (int i = 0; i < members.Count(); ++i) {
        // A member that the table lacks leaves its place empty.
        const bool isThere = set.Members.Has(i) && members[i]->Icon().All.Find(set.Members[i]);
        ShowPart(members[i], isThere);
        if (isThere) members[i]->Show(set.Members[i]);
    }
    // The first place gives the width for all of them. Only members that have a place count: a set
    // of 6 in a row of 5 places is spread as 5.
    if (!members.Empty()) SpreadMembers(*members[0], std::min(set.Members.Count(), members.Count()));
}

// The index must be one that Find knows, since its result is used without a check.
// SpiritSetRow::Show makes sure of that before it calls.
void SpiritSetMember::Show(int index) {
    const Spirits& all = Icon().All;
    DataKey = index;
    Icon().SetIcon(index);
    const auto spirit = all.Find(index);
    GradeSetting(spirit->ShownGrade());
    Text_Name->SetText(spirit->Name);
    const bool isHeld = all.Held(index).has_value();
    ShowPart(Image_Complete, isHeld);
    ShowPart(Image_NoReg, !isHeld);
}
void SpiritSetMember::GradeSetting(int grade) {
    constexpr int First = 4; // the lowest grade with a glow
    // Grade 6 shows the glow at place 2, as 6 - 4 = 2. A grade below 4 gives a negative place, so
    // all glows go off.
    for (int i = 0; i < _GradeEffect.Count(); ++i) ShowPart(_GradeEffect[i], i == grade - First);
}

SpiritIcon& ListItem_Suho_Sujib_Each::Icon() const {
    return *SuhoIcon;
}
SpiritIcon& ListItem_Transform_Sujib_Each::Icon() const {
    return *TransformIcon;
}
// A list of the derived type doesn't turn into one of the base type by itself, so its references
// are copied one by one.
List<Ref<SpiritSetMember>> ListItem_Suho_Sujib::Members() const {
    return {ListItem_Suho_Sujib_Each.begin(), ListItem_Suho_Sujib_Each.end()};
}
List<Ref<SpiritSetMember>> ListItem_Transform_Sujib::Members() const {
    return {ListItem_Transform_Sujib_Each.begin(), ListItem_Transform_Sujib_Each.end()};
}
