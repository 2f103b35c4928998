// Asks which slots an item should get: for each shape, how many. At most one box of a row is ticked.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"
#include "ui/stones/EmblemIcon.h"

class Image;
class ItemLiveData_New;
class Text;
class _TextData_EmblemSlot;

class UICon_Confirm_EmblemSlotChange;

// The boxes of one shape, for one slot, for two and so on.
class EmblemWishRow : public Component {
public:
    EmblemWishRow() : Component(Steps::None) {}
    void Show(const Ref<UICon_Confirm_EmblemSlotChange>& dialog, int shape); // shape: from 0
    void ClickBox(int place);

    Ref<Text> Text_Shape;
    List<Ref<SceneObject>> Checkmarks;
    List<Ref<Image>> Image_Bg;
    List<Ref<Text>> Text_Box;

private:
    Ref<UICon_Confirm_EmblemSlotChange> owner;
    int ownShape = 0;
};

class UICon_Confirm_EmblemSlotChange : public UICon {
public:
    using Counts = Array<int, EmblemShapes>; // by shape
    using UICon::Open;
    void Open(std::function<void(const Counts&)> onSaveAction, const std::shared_ptr<ItemLiveData_New>& item);
    void OnClickCheckBox(int shape, int count); // asks for so many slots of the shape, or no longer
    void OnClickSaveButton();                   // answers with the choice
    void OnClickInitButton();                   // takes all ticks away
    void SetSelected(const Counts& values);
    bool CheckSelectable(int shape, int count) const; // the item can have so many of the shape, beside the others

    // What each of the automatic tries uses up, here and for engraving: "시도할 때마다 문양석 3개를 …"
    static std::string CostOfTry(const std::string& item, const std::string& count, const std::string& held);

    List<Ref<EmblemWishRow>> Rows_Shape;
    Counts selected;
    Ref<Text> Text_Cost; // the price of a single change, and what the player has; follows his bag

private:
    // slots: null if the table lacks the limits, so that everything can be ticked.
    void FindLimits(const _TextData_EmblemSlot* slots);
    void ShowCost(const _TextData_EmblemSlot& slots);
    void RefreshUI();
    std::function<void(const Counts&)> onSave;
    Counts maxSelectable;
    int maxTotalSelectable = 0; // slots that the item can have in all
};
