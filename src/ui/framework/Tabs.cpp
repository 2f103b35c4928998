/*
 * Shows which tab is chosen through three signs: the colour of its label, the picture of its
 * background and its mark. The PaintTabs variants end in one loop that calls PaintTab per label
 * and then switches the marks by index. The two arrow functions stand apart and share no state
 * with the tabs.
 */
#include "ui/framework/Tabs.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/texts/TextColours.h"

static void DressTab(const Text& label, bool isChosen) {
    constexpr int Levels = 2; // the background is the parent of the label, or the object around that
    Ref<SceneObject> around = label.Object().Parent();
    for (int i = 0; i < Levels && around; ++i, around = around->Parent()) {
        const Ref<Image> ground = around->GetComponent<Image>();
        // Only a picture that already has one of the two names counts as the background, so other
        // artwork around the label stays as it is.
        if (!ground || (ground->SpriteName() != "Tab_Off" && ground->SpriteName() != "Tab_On")) continue;
        return ground->SetSpriteName(isChosen ? "Tab_On" : "Tab_Off");
    }
}
void PaintTab(const Ref<Text>& label, bool isChosen, enum_TextColor chosenColor, enum_TextColor otherColor) {
    if (!label) return;
    const enum_TextColor color = isChosen ? chosenColor : otherColor;
    if (color != enum_TextColor::Null) TextColours::SetTextColor(color, label);
    DressTab(*label, isChosen);
}

void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<SceneObject>>& marks, int chosen,
               enum_TextColor chosenColor, enum_TextColor otherColor) {
    for (int i = 0; i < labels.Count(); ++i) PaintTab(labels[i], i == chosen, chosenColor, otherColor);
    for (int i = 0; i < marks.Count(); ++i)
        if (marks[i]) marks[i]->SetActive(i == chosen);
}
void PaintTabs(const List<Ref<SceneObject>>& marks, int chosen) {
    List<Ref<Text>> labels;
    // A mark that is null still adds a null label, which keeps both lists in step: label 2 belongs
    // to mark 2.
    for (const Ref<SceneObject>& mark : marks)
        labels.Add(mark ? mark->Parent()->GetComponentInChildren<Text>(true) : nullptr);
    PaintTabs(labels, marks, chosen, enum_TextColor::Null, enum_TextColor::Null);
}

void TurnFoldArrow(const Ref<SceneObject>& arrow, bool isUnfolded, float seconds) {
    if (!arrow) return;
    constexpr const char *Up = "Icon_Up", *Down = "Icon_Down"; // arrows that have a picture for each direction
    const Ref<Image> picture = arrow->GetComponent<Image>();
    // Such an arrow swaps its picture at once instead of turning, whatever `seconds` says.
    if (picture && (picture->SpriteName() == Up || picture->SpriteName() == Down))
        return picture->SetSpriteName(isUnfolded ? Up : Down);
    // The unturned picture points down, so 0 degrees means folded and 180 unfolded.
    const Vector3 turn{0, 0, isUnfolded ? 180.f : 0.f};
    if (seconds > 0)
        Tween::TurnTo(arrow, turn, seconds);
    else
        arrow->SetLocalRotation(Quaternion::Euler(turn.X, turn.Y, turn.Z));
}

void ShowSortArrow(const Ref<Image>& arrow, bool sortsList, bool isTurned, const Color& pale) {
    arrow->SetColor(sortsList ? Color::White : pale);
    arrow->Object().SetLocalRotation(Quaternion::Euler(0, 0, isTurned ? 180 : 0));
}
