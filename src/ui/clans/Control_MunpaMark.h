// The ready-made marks of clans, each a symbol with a border. A new clan chooses one of them; this panel changes the
// mark of an existing clan.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;

// One of the ready-made marks. Chosen is called when the player presses it.
class ListItem_Munpa_Mark : public ListItem {
public:
    void ClickMark();

    Ref<Image> Image_Mark, Image_MarkOutline;
    int MarkIDX = 0; // the mark's index in the table of ready-made marks
    std::function<void(const ListItem_Munpa_Mark&)> Chosen;
};
// Fills the rows with all ready-made marks and chooses the first one.
void ShowReadyMarks(List<Ref<ListItem_Munpa_Mark>>& rows,
                    const std::function<void(const ListItem_Munpa_Mark&)>& choose);
stMunpaSymbolInfo ReadyMark(int index); // index: a MarkIDX

class Control_MunpaMark : public UICon {
public:
    void Open() override;
    void MarkSelect(const ListItem_Munpa_Mark& row);
    void ClickConfirm();

    List<Ref<ListItem_Munpa_Mark>> list_ListItem_Munpa_Mark;
    Ref<Image> Image_SelectedMark, Image_SelectedMarkBg;

private:
    int iMunpaMark = 0; // the MarkIDX that the player has chosen
};
