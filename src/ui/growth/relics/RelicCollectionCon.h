// What the relics give: all of them together, one of them, or the outcome of one part.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class RelicCollectionCon : public Component {
public:
    void Open(); // all relics
    void SetEachRelicEff(int relicIdx);

    Ref<Text> Text_CollectionTitle, Text_TotalEff, Text_CompleteEff;
    Ref<SceneObject> Obj_Complete; // the title of what a complete relic gives
    List<Ref<Text>> Text_Tab;      // all relics, the chosen one
    List<Ref<SceneObject>> Obj_TabSelected;

    RelicCollectionCon() : Component(Steps::None) {}

private:
    void SetText(const Dictionary<int, int>& effects, int relicIdx); // 0: all
};

class RelicOpenEffConfirm : public Component {
public:
    void OpenResult(int part, int outcome); // which of its outcomes, from 1
    void ClickClose();

    List<Ref<Text>> Text_StatName, Text_StatCount;
    List<Ref<SceneObject>> Obj_Stats;

    RelicOpenEffConfirm() : Component(Steps::None) {}
};
