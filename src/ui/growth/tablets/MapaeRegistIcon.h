// A seat for a tablet: a place of the player, or what is to be grown or given for it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/GrowthLimits.h"

class Image;
class Text;
struct MapaeData;

class MapaeRegistIcon : public Component {
public:
    static constexpr int MainSlots = Limits::MainTablets; // those after them are sub slots

    void SetRegistMapaeInfo(int mapaeIdx, bool skipEquipEff); // one that the player holds; 0 empties it
    void SetEvolutionResult(int mapaeIdx);                    // any tablet, as it comes
    void ResetMapae();
    void LevelCheck();          // locked until the player's level is high enough
    bool CanSlotRegist() const; // not locked
    void SubSlotEnchantEff();   // how far a sub slot is engraved
    void ClickMapaeSlot();
    std::string NameText() const;

    int slotIdx = 0;                                     // a setting of the layout
    int iNeedLevel = 0;                                  // of places: the player's level that opens it
    int RegistMapaeIndex = 0, _iOldRegistMapaeIndex = 0; // the tablet, and the one before it
    Ref<Image> Image_Rank, Image_RankEff, Image_Icon;
    Ref<Text> Text_Name, Text_Level, Text_NeedLevel;
    Ref<SceneObject> Obj_EquipEff, Obj_Lock;
    List<Ref<SceneObject>> _List_SubSlotEnchantEff; // one for each step

    MapaeRegistIcon() : Component(Steps::None) {}

private:
    bool IsSubSlot() const { return slotIdx >= MainSlots; }
    void Show(int mapaeIdx, int rank, const std::string& icon);
};
