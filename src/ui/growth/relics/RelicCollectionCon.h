// Two panels: the stats of all relics or of the chosen one, and the stats of one restored part.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class RelicCollectionCon : public Component {
public:
    void Open();                        // shows the stats of all relics
    void SetEachRelicEff(int relicIdx); // shows those of this relic

    Ref<Text> Text_CollectionTitle, Text_TotalEff, Text_CompleteEff;
    Ref<SceneObject> Obj_Complete; // the heading above the stats of a complete relic
    List<Ref<Text>> Text_Tab;      // the tab for all relics, and the tab for the chosen one
    List<Ref<SceneObject>> Obj_TabSelected;

    RelicCollectionCon() : Component(Steps::None) {}

private:
    void SetText(const Dictionary<int, int>& effects, int relicIdx); // relicIdx: 0 for all relics
};

class RelicOpenEffConfirm : public Component {
public:
    void OpenResult(int part, int outcome); // shows what the part gives with this outcome; outcomes count from 1
    void ClickClose();

    List<Ref<Text>> Text_StatName, Text_StatCount;
    List<Ref<SceneObject>> Obj_Stats;

    RelicOpenEffConfirm() : Component(Steps::None) {}
};
