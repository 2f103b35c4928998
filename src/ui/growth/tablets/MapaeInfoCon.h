// The eight slots for the player's tablets, and their stats. In the three main slots a tablet gives all its stats, in
// the five sub slots only a part of them. Engraving raises that part.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/AutoMode.h"
#include "ui/growth/tablets/TabletParts.h"

class EffectEndEvent;
class Image;
class ListItem_Mapae;
class MapaeRegistIcon;
class Text;

class MapaeInfoCon : public Component {
public:
    void Open();
    void UpdateUI();              // the tablets or the slots have changed
    void ChangeLock(bool isLock); // shows whether the tablet `index` is locked against being taken apart

    // --- Choosing (MapaeInfoCon.cpp). The tablet that is marked in the window's list goes into the next pressed slot
    void ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae);
    void ClickSlot(const Ref<MapaeRegistIcon>& slot);
    // Says which part of its stats a tablet gives in this slot.
    void ClickSlotByAssistance(const Ref<MapaeRegistIcon>& slot);

    // --- Stats
    static constexpr int NoPlace = -1;     // stands for no slot: a tablet gives all its stats
    Dictionary<int, int> effStats() const; // the stats of all slots together
    void ShowAllStats();                   // shows them
    void SetStatInfo(int slotIdx);         // shows the stats that the tablet `index` gives in this slot

    // --- Buttons
    void AutoEquip(); // puts the marked tablet into the first free slot
    void ClickAllDequip();
    void ClickScrap_Each();
    void ClickScrapLock(); // locks the tablet against being taken apart, or unlocks it

    // --- Putting the best tablets into all slots (MapaeInfoCon_AutoEquip.cpp)
    void ClickAllAutoEquip();
    bool isAutoEquipActivating() const { return equipping.IsRunning(); }
    List<int> mapaeSlot() const; // the best tablets for all open slots, in the order of the slots

    int index = 0; // the tablet whose stats are shown

    List<Ref<MapaeRegistIcon>> List_MapaeSlot;
    Ref<SceneObject> Obj_ScrapAuto, Obj_EachButtons, Obj_Assistance, Obj_Lock, Obj_EquipedEff;
    Ref<Text> Text_Assistance, Text_StatTitle, Text_StatName, Text_StatValue;
    Ref<Image> Image_CoolTime, Button_Lock, Button_Scrap, Button_TakeAll;

    MapaeInfoCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    void SetAllMapaeSlot(bool hasChanged); // hasChanged: new tablets appear with their effects
    void SetText(const Dictionary<int, int>& stats);
    void EquipInto(const Ref<MapaeRegistIcon>& slot);
    void EquipMarked(int place);
    void ChooseSlot(const Ref<MapaeRegistIcon>& slot); // marks it; null: no slot is chosen any more
    void EquipAll();

    Ref<MapaeRegistIcon> prevSlot; // the chosen slot: pressed once more, it is emptied
    Ref<EffectEndEvent> slotMark;  // lies over it
    AutoMode equipping;
    float fRefreshCoolTime = 0; // when automatic equipping can be used again, in real time
};
