// The boards of relics in the older window, by region. A board has a slot for each part of a relic; the panel beside it
// restores the parts.
#pragma once

#include "engine/Containers.h"
#include "ui/growth/relics/Type1TabButton.h"

class RectTransform;
class RelicDetailCon;
class RelicInnerTabButton;
class RelicLockObject;
class RelicRegistCon;
class RelicRestoreEffectCon;
class RelicRestoreResult;
class ScrollView;
class _TextData_RelicInfo;

// The tab of a region.
class RelicTabButton : public Type1TabButton {
public:
    void SetMapIndex(int _MapIndex);
    int GetMapIndex() const { return MapIndex; }
    std::string RegionName() const;
    void ClickTab();

    Ref<RelicRegistCon> RegistCon;
    Ref<SceneObject> Badge;

private:
    int MapIndex = 0; // the iMap_Index of its relics
};

class RelicRegistCon : public Component {
public:
    void SelectTab(const Ref<RelicTabButton>& _SelectTab); // offers the relics of the region
    void SelectInnerTab(const _TextData_RelicInfo& relic); // shows its board
    void SetSelectRelic(int _RelicIndex);                  // the panel tells about the whole relic
    // The panel tells about a part, and the board scrolls to its slot.
    void SetSelectRelicParts(int _RelicPartsIndex, const Ref<RectTransform>& _RelicRectTr);
    bool TakesAnswer(); // whether the try that the server answers now was made in this window
    // result: the server's code; wasHeld: the player had restored this part before.
    void SetRestoreResult(int _RelicPartsIndex, int result, bool wasHeld);
    void ShowRestored(int _RelicPartsIndex); // draws the board and the panel anew after an answer about this part
    void TestInit(); // lists the missing relics as not yet restored, once; the server doesn't know

    List<Ref<RelicTabButton>> TabButtonList;           // the first tab is copied when more are needed
    List<Ref<RelicInnerTabButton>> InnerTabButtonList; // the same for its relics
    Ref<SceneObject> InnerTabContainer;
    Ref<ScrollView> Scroll;
    Ref<RectTransform> RelicContentsRectTr, SelectRelicEffRectTr;
    Ref<RelicLockObject> LockObject;
    Ref<RelicRestoreResult> RestoreResult;
    Ref<RelicRestoreEffectCon> EffectCon;

    RelicRegistCon() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine ScrollTo(float FixedEnd);          // scrolls the board to that position
    Ref<RectTransform> SlotOf(int part) const; // the part's slot; null when its board isn't shown
    void SetTabList();
    void SetInnerTabList();
    // the relic's board, which is made when it is first needed
    Ref<RelicDetailCon> BoardOf(const _TextData_RelicInfo& relic);

    Ref<RelicTabButton> SelectCurrentTab;
    Dictionary<int, Ref<RelicDetailCon>> DicRelicDetail; // the boards that were made so far, by relic
    Ref<RelicDetailCon> SelectRelic;                     // the board that is shown
    RunningRoutine scrolling;
    bool bTestInit = true; // TestInit hasn't been called yet
};
