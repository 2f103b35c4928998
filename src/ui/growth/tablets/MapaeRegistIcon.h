// A slot that shows a tablet: one of the player's slots, the tablet that is to grow, or one that is given for it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

class Image;
class Text;
struct MapaeData;

class MapaeRegistIcon : public Component {
public:
    static constexpr int MainSlots = Limits::MainTablets; // slots from this number on are sub slots

    // mapaeIdx: a tablet that the player has; 0 empties the slot. skipEquipEff: shows it without a sound and sparks.
    void SetRegistMapaeInfo(int mapaeIdx, bool skipEquipEff);
    void SetEvolutionResult(int mapaeIdx); // shows any tablet, even if the player doesn't have it
    void ResetMapae();
    bool CanSlotRegist() const; // whether the slot is open: the player's level is high enough
    void LevelCheck();          // shows a lock over a slot that isn't
    void SubSlotEnchantEff();   // shows how far a sub slot is engraved; only for the player's own slots
    void ClickMapaeSlot();

    // The number of the slot, set by the layout. On the page for growing, 0 is the tablet that grows or evolves, and
    // the others are those that are given for it.
    int slotIdx = 0;
    int iNeedLevel = 0;       // the player's level at which the slot opens
    int RegistMapaeIndex = 0; // the tablet in the slot; 0: none
    Ref<Image> Image_Rank, Image_RankEff, Image_Icon;
    Ref<Text> Text_Name, Text_Level, Text_NeedLevel;
    Ref<SceneObject> Obj_EquipEff, Obj_Lock;
    List<Ref<SceneObject>> _List_SubSlotEnchantEff; // one for each step of engraving

    MapaeRegistIcon() : Component(Steps::None) {}

private:
    bool IsSubSlot() const { return slotIdx >= MainSlots; }
    void Show(int mapaeIdx, int level);
};
