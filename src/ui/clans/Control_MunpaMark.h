// The ready marks of clans, symbol and border together. One out of them is taken when a clan is founded, or here, when
// it changes its own.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;

// One of the marks; whoever shows it hears when it is pressed.
class ListItem_Munpa_Mark : public ListItem {
public:
    void ClickMark();

    Ref<Image> Image_Mark, Image_MarkOutline;
    int MarkIDX = 0;
    std::function<void(const ListItem_Munpa_Mark&)> Chosen;
};
// Fills the rows and chooses the first one.
void ShowReadyMarks(List<Ref<ListItem_Munpa_Mark>>& rows,
                    const std::function<void(const ListItem_Munpa_Mark&)>& choose);
stMunpaSymbolInfo ReadyMark(int index);

class Control_MunpaMark : public UICon {
public:
    void Open() override;
    void MarkSelect(const ListItem_Munpa_Mark& row);
    void ClickConfirm();

    List<Ref<ListItem_Munpa_Mark>> list_ListItem_Munpa_Mark;
    Ref<Image> Image_SelectedMark, Image_SelectedMarkBg;

private:
    int iMunpaMark = 0; // the chosen one
};
