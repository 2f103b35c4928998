// Which slots an item shall get: for each shape, how many. At most one box of a row is ticked.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemLiveData_New;
class Text;

class UICon_Confirm_EmblemSlotChange : public UICon {
public:
    using Counts = Array<int, 4>; // by shape
    using UICon::Open;
    void Open(std::function<void(const Counts&)> onSaveAction, const std::shared_ptr<ItemLiveData_New>& item);
    void OnClickCheckBox(int box); // four for each shape
    void OnClickSaveButton();
    void OnClickInitButton();
    bool CheckSelectable(int box) const;

    List<Ref<SceneObject>> CheckBoxes, Checkmarks;
    List<Ref<Image>> Image_Bg;
    List<Ref<Text>> Text_Box;
    Counts selected;

private:
    void RefreshUI();
    std::function<void(const Counts&)> onSave;
    Counts maxSelectable;
    int maxTotalSelectable = 0;
};
