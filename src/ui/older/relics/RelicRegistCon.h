// The boards of the relics in the older window, by region. The panel beside them restores their parts.
#pragma once

#include "ui/framework/UIConBase_Tab.h"

class RectTransform;
class RelicDetailCon;
class RelicLockObject;
class RelicRegistCon;
class RelicRestoreEffectCon;
class RelicRestoreResult;
class ScrollView;
class _TextData_RelicInfo;

// A region.
class RelicTabButton : public Type1TabButton {
public:
    void SetMapIndex(int _MapIndex);
    int GetMapIndex() const { return MapIndex; }
    void ClickTab();

    Ref<RelicRegistCon> RegistCon;
    Ref<SceneObject> Badge;

private:
    int MapIndex = 0;
};

class RelicRegistCon : public Component {
public:
    void SelectTab(const Ref<RelicTabButton>& _SelectTab);
    void SelectInnerTab(int place); // a relic of the region
    void SetSelectRelic(int _RelicIndex);
    void SetSelectRelicParts(int _RelicPartsIndex, const Ref<RectTransform>& _RelicRectTr);
    // Takes the server's answer if this window has asked for it. wasHeld: the part had been restored before.
    static bool SetRestoreResult(int _RelicPartsIndex, int result, bool wasHeld);
    void ShowRestored(int _RelicPartsIndex); // all that shows it anew

    List<Ref<RelicTabButton>> TabButtonList; // the first is copied for more
    List<Ref<SceneObject>> InnerTabButtonList;
    List<Ref<Text>> Text_InnerTab;
    Ref<SceneObject> InnerTabContainer;
    Ref<ScrollView> Scroll;
    Ref<RectTransform> RelicContentsRectTr, SelectRelicEffRectTr;
    Ref<RelicLockObject> LockObject;
    Ref<RelicRestoreResult> RestoreResult;
    Ref<RelicRestoreEffectCon> EffectCon;

protected:
    void Enabled() override;
    void Step() override;

private:
    Ref<RectTransform> SlotOf(int part) const; // on the board; none while that isn't seen
    void SetTabList();
    void SetInnerTabList();
    Ref<RelicDetailCon> BoardOf(const _TextData_RelicInfo& relic); // made when it is needed first

    Ref<RelicTabButton> SelectCurrentTab;
    Dictionary<int, Ref<RelicDetailCon>> DicRelicDetail;
    Ref<RelicDetailCon> SelectRelic;
    bool bFixed = false; // the view moves to the chosen part
    float FixedTime = 0, FixedStart = 0, FixedEnd = 0;
};
