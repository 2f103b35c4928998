// The frames that mark what the player has chosen, and rows of tabs. A frame moves to the object that is passed; null
// takes the frame away.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/SceneObject.h"

class Image;
class RectTransform;
class Scrolling_Text;
class Text;

enum class FrameLies { Below, Above }; // whether the frame is drawn below or above the other parts of its target

// For a window with a frame of its own: shows the frame in this row, over its background and under its texts. Lists
// reuse their rows: if the entry that the row shows now isn't the chosen one, the row loses the frame.
void PutIntoRow(SceneObject& frame, SceneObject& row, bool isChosen = true);
// The same around a cell, over all its parts. `beyond`: how far the frame reaches past each edge.
void LayFrame(SceneObject& frame, SceneObject& target, Vector2 beyond);
// The same with a frame of the game's effects. If there is none yet, one of this kind (a RowEffect) is taken from the
// pool; false if the pool has none.
bool LayFrame(Ref<SceneObject>& frame, int kind, const Ref<SceneObject>& target, Vector2 beyond = {10, 10});

class SelectionFrames {
public:
    // --- Frames (SelectionFrames.cpp). There is one frame of each kind, so only one thing at a time has it
    void Select_Tab(const Ref<SceneObject>& objTab);
    // Frames the row of a list: the frame lies above its other parts. Renews the tag on the chosen item that says what
    // a second press does (ShowFuntion.h). Null gives the frame back to the pool.
    void Select_ListItem(const Ref<SceneObject>& objTab);
    // The same frame for lists without that tag; it usually lies below the other parts. Null only hides it.
    void Select_ListItemT(const Ref<SceneObject>& objTab, FrameLies lies = FrameLies::Below);
    void Select_DogamItem(const Ref<SceneObject>& objTab);          // frames a cell of a book
    void Complete_DogamItem(const Ref<SceneObject>& objTab);        // the same for a complete entry
    void Select_ShowFuntion(const Ref<SceneObject>& objTab);        // the frame with the tag of ShowFuntion.h
    bool CheckParent_Select_ListItem(const Ref<SceneObject>& tran); // whether this row has the frame
    // For lists that reuse their rows: when a row shows another entry, this gives it the frame or takes the frame off
    // it.
    void FrameListItem(const Ref<SceneObject>& row, bool isChosen);
    // Lets a name that is too long for its box, the Mask in the row, scroll as long as the row is chosen.
    void ShowWholeName(const Ref<SceneObject>& row);
    // Scrolls a text of more than iLimitCnt letters; null stops it.
    void Select_ScrollingText(const Ref<Text>& tempText, int iLimitCnt);
    // Scrolls until the tab or row is in view; with scrollToFirst until it stands at the upper end of the view.
    static void ScrollToSelectedTab(const Ref<RectTransform>& target, bool scrollToFirst);

    // --- Tabs
    // Copies the first tab until there is one at `index`.
    static void CheckAndCreateTab(List<Ref<SceneObject>>& list, int index);
    // Shows the tabs before deactiveStartIdx, and hides the others.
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

    Ref<SceneObject> Image_Select_Tab, Image_Select_ListItem, Image_Select_DogamItem, Image_Complete_DogamItem;
    Ref<Image> Image_ShowFuntion;
    Ref<Text> Text_ShowFuntion;
    Ref<Scrolling_Text> Select_ListItem_ScrollingText;

private:
    void Park(const Ref<SceneObject>& frame);
    void FrameBook(Ref<SceneObject>& frame, int kind, const Ref<SceneObject>& cell);
    void ReturnFrame(Ref<SceneObject>& frame);
    void LeaveRow();
};
