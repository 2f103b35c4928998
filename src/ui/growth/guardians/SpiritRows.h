// The cells of the lists of guardians and of transforms.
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
    void Choose(); // the frame comes to it
    // Puts an own one into it, with the copies that can be given away.
    void ShowSpare(int index, int spare);
    void ShowPicked(int index, int count); // so many are given away

    Ref<Text> Text_Cnt; // spare copies
    Ref<Image> Image_Selected;
    Ref<SceneObject> Image_AppearanceSelected; // whose look is worn
    Ref<SceneObject> Filter;                   // covers those that the player doesn't have
    Ref<SceneObject> _obj_Badge_Parent;
    Ref<SceneObject> _obj_Frame; // room for the frame of books, which lies far inside of what it marks
    int Count = 0;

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
