// What the relics give: all of them together, or the outcome of one part.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class RelicCollectionCon : public Component {
public:
    void Open(); // all relics
    void SetAllEff();
    void SetEachRelicEff(int relicIdx);
    void SetText(int relicIdx, bool isCompleted);

    Ref<Text> Text_CollectionTitle, Text_TotalEff, Text_CompleteEff;
    Ref<SceneObject> Obj_CompleteReward, Obj_Complete, Obj_CompleteEff;
    Dictionary<int, int> dic_effects; // values by stat, in the order of their first part

    RelicCollectionCon() : Component(Steps::None) {}
};

class RelicOpenEffConfirm : public Component {
public:
    void OpenResult(int relicIdx, int result); // a part, and which of its outcomes from 1
    void ClickClose();

    List<Ref<Text>> Text_StatName, Text_StatCount;
    List<Ref<SceneObject>> Obj_Stats;

    RelicOpenEffConfirm() : Component(Steps::None) {}
};
