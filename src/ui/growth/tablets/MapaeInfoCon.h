// The eight slots for the player's tablets, and their stats. In the three main slots a tablet gives all its stats, in
// the five sub slots only a part of them. Engraving raises that part.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/RowSelection.h"
#include "ui/growth/tablets/TabletParts.h"

class EffectEndEvent;
class Image;
class ListItem_Mapae;
class MapaeRegistIcon;
class Text;

class MapaeInfoCon : public Component {
public:
    void Open();
    void UpdateUI();
    void SetAllMapaeSlot();
    void ChangeLock(bool isLock); // shows whether the tablet `index` is locked against being taken apart

    // --- Choosing (MapaeInfoCon.cpp)
    void SelectMapae(const Ref<ListItem_Mapae>& mapae); // marks the row of this tablet; null removes the mark
    void RowFilled(const Ref<ListItem_Mapae>& row); // the row shows another tablet now, so the mark may have to move
    void ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae);
    void ClickSlot(const Ref<MapaeRegistIcon>& slot);
    // Says which part of its stats a tablet gives in this slot.
    void ClickSlotByAssistance(const Ref<MapaeRegistIcon>& slot);

    // --- Stats
    static constexpr int NoPlace = -1;             // stands for no slot: a tablet gives all its stats
    void ShowAllStats();                           // the stats of all slots together
    void SetStatInfo(int slotIdx);                 // the stats that the tablet `index` gives in this slot
    void SetStat(int registMapaeIdx, int slotIdx); // adds the stats of this tablet in this slot to those that are shown
    void SetText();

    // --- Buttons
    void AutoEquip(); // puts the marked tablet into the first free slot
    void ClickAllDequip();
    void ClickScrap_Each();
    void ClickScrapLock(); // locks the tablet against being taken apart, or unlocks it

    // --- Putting the best tablets into all slots (MapaeInfoCon_AutoEquip.cpp)
    void ClickAllAutoEquip();
    // The player's tablets of this rank, by step. isSameJob: those for his own class; otherwise all others.
    Dictionary<int, List<MapaeRef>> GetMapaeIndexWithRank(int rank, bool isSameJob) const;
    void GetEachRegistIndex(const List<MapaeRef>& tablets);

    bool isAutoEquipActivating = false;
    bool isFirst = true; // the window has just been opened, so no effects are shown yet
    int index = 0;       // the tablet whose stats are shown
    Dictionary<int, int> effStats;
    List<int> mapaeSlot; // the tablets that automatic equipping puts into the slots

    List<Ref<MapaeRegistIcon>> List_MapaeSlot;
    Ref<MapaeRegistIcon> prevSlot; // the slot that was pressed last
    Ref<SceneObject> Obj_ScrapAuto, Obj_EachButtons, Obj_Assistance, Obj_Lock, Obj_SelectMapae, Obj_EquipedEff;
    Ref<Text> Text_Assistance, Text_StatTitle, Text_StatName, Text_StatValue;
    Ref<Image> Image_CoolTime, Button_Lock, Button_Scrap, Button_TakeAll;

    MapaeInfoCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void EquipInto(const Ref<MapaeRegistIcon>& slot);
    void EquipMarked(int place);
    void MarkSlot(const Ref<MapaeRegistIcon>& slot);
    void UnmarkSlot();
    void Collect(int rank, bool isSameJob);
    void EquipAll();

    Ref<EffectEndEvent> slotMark;
    AutoMode equipping;
    RowSelection<int> marked;      // the tablet that goes into the next pressed slot
    int iregistCnt = 0;            // how many slots are open
    List<MapaeRef> registMapae;    // the tablets for automatic equipping, the best first
    List<MapaeRef> subRegistMapae; // those of the rank that is being collected
    int mapaeCnt = 0;              // the number of all these tablets, with every copy
    float fRefreshCoolTime = 0;    // when automatic equipping can be used again, in real time
};
