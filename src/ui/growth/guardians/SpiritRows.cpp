/*
 * Draws the rows of guardians and transforms and passes clicks on them to the window around them.
 * SpiritRow does the drawing for both kinds and reaches the right collection through the virtual
 * Icon(), which the derived rows supply. DataKey holds the index that a row shows, and SpiritInfo
 * finds the row again by it.
 */
#include "ui/growth/guardians/SpiritRows.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/guardians/UICon_Transform.h"

COMPONENT(SpiritRow, ListItem,
          FIELDS(Text_Cnt, _obj_CountPlate, Image_Selected, Image_AppearanceSelected, Filter, _obj_Badge_Parent,
                 _obj_Frame),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_Suho, SpiritRow, FIELDS(SuhoIcon), ACTIONS())
COMPONENT(ListItem_Transform, SpiritRow, FIELDS(TransformIcon), ACTIONS())

SpiritIcon& ListItem_Suho::Icon() const {
    return *SuhoIcon;
}
SpiritIcon& ListItem_Transform::Icon() const {
    return *TransformIcon;
}

void SpiritRow::Created() {
    if (Image_Selected) Image_Selected->SetSprite(Icon().All.Art("Box_Line"));
}

void SpiritRow::Choose() {
    UIManager::instance->Select_DogamItem(_obj_Frame);
}

// Leaves the count, Filter and the dot alone; SpiritInfo::FillRow sets them after this call.
void SpiritRow::Show(int index) {
    const Spirits& all = Icon().All;
    DataKey = index;
    Icon().SetIcon(index);
    ShowPart(Image_Selected, index == all.InUse());
    ShowPart(Image_AppearanceSelected, all.IsMarkedWorn(index));
}
void SpiritRow::ShowSpare(int index, int spare) {
    // These steps undo what FillRow may have left on a row that is used again: the darkening, a
    // switched-off object, the dot and both marks.
    ShowPart(Filter, false);
    Object().SetActive(true);
    ShowPart(_obj_Badge_Parent, false);
    DataKey = index;
    Icon().SetSpareIcon(index);
    ShowPart(Image_Selected, false);
    ShowPart(Image_AppearanceSelected, false);
    WriteCount(SpareText(spare));
}
void SpiritRow::ShowPicked(int index, int count) {
    ShowSpare(index, count);
    // Replaces the text that ShowSpare has just written, so it has to come second.
    WriteCount(TimesOver(count, "× "));
}
void SpiritRow::WriteCount(const std::string& text) {
    Text_Cnt->SetText(text);
    ShowPart(_obj_CountPlate, !text.empty());
}

void ListItem_Suho::ClickListItem() {
    const auto window = Object().GetComponentInParent<UICon_Suho>();
    if (!window) return;
    // On the page Appearance the click goes to the looks and ends there. On the others
    // Control_SuhoInfo_Combine takes it first, and Picked follows.
    if (window->CurrentPage() == SpiritWindow::Page::Appearance) return window->AppearanceCon->ClickListItem(this);
    window->Control_SuhoInfo_Combine->ClickListItem(this);
    window->Picked(this);
}

// Passes the click to the same panel whatever page is open; a row outside of a UICon_Transform
// ignores it.
void ListItem_Transform::ClickListItem() {
    if (const auto window = Object().GetComponentInParent<UICon_Transform>())
        window->Control_TransformInfo_Combine->ClickListItem(this);
}
