// The player's eight places for tablets and what those in them give. Three are full places; the five sub slots give a
// part of a tablet's stats, which engraving raises.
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
    void ChangeLock(bool isLock); // shows whether the tablet `index` is kept from being taken apart

    // --- Choosing (MapaeInfoCon.cpp)
    void SelectMapae(const Ref<ListItem_Mapae>& mapae); // marks the row of that tablet; none takes the mark away
    void RowFilled(const Ref<ListItem_Mapae>& row);     // it shows another tablet now; the mark stays with its own
    void ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae);
    void ClickSlot(const Ref<MapaeRegistIcon>& slot);
    void ClickSlotByAssistance(const Ref<MapaeRegistIcon>& slot); // tells what part a sub slot gives

    // --- Stats
    static constexpr int NoPlace = -1;             // a tablet counts whole
    void ShowAllStats();                           // of all places together
    void SetStatInfo(int slotIdx);                 // of the tablet `index`, as it counts in that place
    void SetStat(int registMapaeIdx, int slotIdx); // adds them to what is shown
    void SetText();

    // --- Buttons
    void AutoEquip(); // the marked tablet, into the first free place
    void ClickAllDequip();
    void ClickScrap_Each();
    void ClickScrapLock(); // keeps it from that, or no longer

    // --- The best tablets into all places (MapaeInfoCon_AutoEquip.cpp)
    void ClickAllAutoEquip();
    // By step; of the player's own class, or all others.
    Dictionary<int, List<MapaeRef>> GetMapaeIndexWithRank(int rank, bool isSameJob) const;
    void GetEachRegistIndex(const List<MapaeRef>& tablets);

    bool isAutoEquipActivating = false;
    bool isFirst = true; // since the window was opened; nothing flashes then
    int index = 0;       // the tablet whose stats are shown
    Dictionary<int, int> effStats;
    List<int> mapaeSlot; // what automatic equipping puts into each place

    List<Ref<MapaeRegistIcon>> List_MapaeSlot;
    Ref<MapaeRegistIcon> prevSlot; // pressed last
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
    RowSelection<int> marked;      // the tablet of the list that the next pressed place gets
    int iregistCnt = 0;            // places that are open
    List<MapaeRef> registMapae;    // those that automatic equipping chooses from, the best first
    List<MapaeRef> subRegistMapae; // the same of the rank that it comes to
    int mapaeCnt = 0;              // of all these, with every copy
    float fRefreshCoolTime = 0;    // real time until which automatic equipping rests
};
