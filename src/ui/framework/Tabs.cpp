#include "ui/framework/Tabs.h"

#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"

void PaintTabs(const List<Ref<Text>>& labels, const List<Ref<SceneObject>>& marks, int chosen,
               enum_TextColor chosenColor, enum_TextColor otherColor) {
    for (int i = 0; i < labels.Count(); ++i)
        if (labels[i]) TextColours::SetTextColor(i == chosen ? chosenColor : otherColor, labels[i]);
    for (int i = 0; i < marks.Count(); ++i)
        if (marks[i]) marks[i]->SetActive(i == chosen);
}
