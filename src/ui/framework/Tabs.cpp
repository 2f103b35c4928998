#include "ui/framework/Tabs.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"

void DressTab(const Ref<Text>& label, bool isChosen) {
    constexpr int Levels = 2; // the background is the parent of the label, or the object around that
    Ref<SceneObject> around = label ? label->Object().Parent() : nullptr;
    for (int i = 0; i < Levels && around; ++i, around = around->Parent()) {
        const Ref<Image> ground = around->GetComponent<Image>();
        if (!ground || (ground->SpriteName() != "Tab_Off" && ground->SpriteName() != "Tab_On")) continue;
        return ground->SetSpriteName(isChosen ? "Tab_On" : "Tab_Off");
    }
}

void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<SceneObject>>& marks, int chosen,
               enum_TextColor chosenColor, enum_TextColor otherColor) {
    for (int i = 0; i < labels.Count(); ++i) {
        if (labels[i]) TextColours::SetTextColor(i == chosen ? chosenColor : otherColor, labels[i]);
        DressTab(labels[i], i == chosen);
    }
    for (int i = 0; i < marks.Count(); ++i)
        if (marks[i]) marks[i]->SetActive(i == chosen);
}
