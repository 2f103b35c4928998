// After five redraws the player chooses three pieces of the same grade, and gets one of them at random.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class InfinitScroll;
class ListItem_SelectionRedrawCandidate;
class Text;
class UICheckBox;
enum class ConfirmType : int32_t;

class UICon_Confirm_SelectionRedraw : public UICon {
public:
    static constexpr int Choices = 3; // neither fewer nor more

    using UICon::Open;
    // index: the piece that is drawn again; unique: its entry in the list of redraws.
    void Open(ConfirmType type, int index, int unique);
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Choose(int itemIndex);
    void OnClick_CandidateRemove(int itemIndex);
    void ClickFilter(int filterIndex); // filterIndex: a kind of attack; 0 for all
    void ClickGo();

    Ref<Text> _Text_listTitle, Text_ConfirmDesc, Text_Cost;
    Ref<InfinitScroll> _InfinitScroll;
    List<Ref<ListItem_SelectionRedrawCandidate>> _listitem_SelectedList;
    Ref<SceneObject> Obj_FilterParents;
    List<Ref<UICheckBox>> _FilterBox;
    Ref<Button> Button_Go;

protected:
    void Created() override;

private:
    void BuildCandidateList();
    void ShowChoice(); // marks the chosen pieces in the list; the button works once there are three
    void SetFilterBox(bool isSound);

    ConfirmType _type{};
    int iRedraw_Unique = 0, _targetGrade = 0;
    int price = 0;       // in diamonds
    int _InfoFilter = 0; // stays chosen when the window opens again
    List<int> _candidates, _selected;
};
