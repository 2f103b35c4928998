// The rows in the lists of guardians and of transforms.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class SpiritIcon;
class SuhoIcon;
class Text;
class TransformIcon;

class SpiritRow : public ListItem {
public:
    virtual SpiritIcon& Icon() const = 0;
    void Choose();        // moves the frame to this row
    void Show(int index); // with marks if it is in use, or if its look is worn
    // Shows one that the player has, with the number of copies that he can give away.
    void ShowSpare(int index, int spare);
    void ShowPicked(int index, int count);    // shows how many copies are picked to be given away
    void WriteCount(const std::string& text); // on a small plate, which is hidden without a text

    Ref<Text> Text_Cnt; // the number of spare copies
    Ref<SceneObject> _obj_CountPlate;
    Ref<Image> Image_Selected;                 // the frame of the one in use
    Ref<SceneObject> Image_AppearanceSelected; // shown on the one whose look is worn
    Ref<SceneObject> Filter;                   // darkens those that the player doesn't have
    Ref<SceneObject> _obj_Badge_Parent;
    // Holds the frame; it is larger than the cell, as the frame of books lies far inside of its object.
    Ref<SceneObject> _obj_Frame;

protected:
    void Created() override;
};

class ListItem_Suho : public SpiritRow {
public:
    void ClickListItem() override;
    SpiritIcon& Icon() const override;

    Ref<::SuhoIcon> SuhoIcon;
};

class ListItem_Transform : public SpiritRow {
public:
    void ClickListItem() override;
    SpiritIcon& Icon() const override;

    Ref<::TransformIcon> TransformIcon;
};
