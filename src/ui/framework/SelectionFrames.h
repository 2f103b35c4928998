// The frame around what is chosen, and rows of tabs. A frame moves to its target; none takes it away.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/SceneObject.h"

class Image;
class RectTransform;
class Scrolling_Text;
class Text;

enum class FrameLies { Below, Above }; // what else stands on its target

class SelectionFrames {
public:
    // --- Frames (SelectionFrames.cpp). There is one of each
    void Select_Tab(const Ref<SceneObject>& objTab);
    // On the row of a list. It also names what a second press does.
    void Select_ListItem(const Ref<SceneObject>& objTab);
    // The same frame, and only that.
    void Select_ListItemT(const Ref<SceneObject>& objTab, FrameLies lies = FrameLies::Below);
    void Select_DogamItem(const Ref<SceneObject>& objTab);          // in books
    void Select_ShowFuntion(const Ref<SceneObject>& objTab);        // with the words of ShowFuntion.h
    bool CheckParent_Select_ListItem(const Ref<SceneObject>& tran); // the row has the frame
    // A row shows another entry now: it gets the frame, gives it up, or had none.
    void FrameListItem(const Ref<SceneObject>& row, bool isChosen);
    // A name that is too long for its box in the row, a Mask, moves as long as the row is chosen.
    void ShowWholeName(const Ref<SceneObject>& row);
    void Select_ScrollingText(const Ref<Text>& tempText, int iLimitCnt); // longer texts move; none ends it
    // Brings a tab or row into view; with scrollToFirst to the upper end of the view.
    static void ScrollToSelectedTab(const Ref<RectTransform>& target, bool scrollToFirst);

    // --- Tabs (SelectionFrames_Tabs.cpp)
    static void CheckAndCreateTab(List<Ref<SceneObject>>& list, int index); // copies the first until it has that place
    // Shows those before that place, and hides the others.
    static void ActiveTab(List<Ref<SceneObject>>& list, int deactiveStartIdx);
    // The same for lists of components of one type.
    template <typename Part>
    static void CheckAndCreateTab(List<Ref<Part>>& list, int index) {
        while (list.Count() < index + 1) {
            Ref<SceneObject> copy = CloneTab(Ref<SceneObject>(&list[0]->Object()));
            list.Add(copy->template GetComponent<Part>());
        }
    }
    template <typename Part>
    static void ActiveTab(List<Ref<Part>>& list, int deactiveStartIdx) {
        for (int i = 0; i < list.Count(); ++i) list[i]->Object().SetActive(i < deactiveStartIdx);
    }
    static Ref<SceneObject> CloneTab(const Ref<SceneObject>& first);

    Ref<SceneObject> Image_Select_Tab, Image_Select_ListItem, Image_Select_DogamItem;
    Ref<Image> Image_ShowFuntion;
    Ref<Text> Text_ShowFuntion;
    Ref<Scrolling_Text> Select_ListItem_ScrollingText;

private:
    void Park(const Ref<SceneObject>& frame);
    void ReturnFrame(Ref<SceneObject>& frame);
    void LeaveRow();
};
