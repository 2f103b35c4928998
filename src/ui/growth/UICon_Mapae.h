// The tablets.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class MapaeInfoCon;
enum class Enum_MapaeMainTab : int32_t;

class ListItem_Mapae : public ListItem {
public:
    int iEachIndex = 0; // the tablet
};

class UICon_Mapae : public UICon {
public:
    void UpdateUI();
    void UpdateMapae_Badge();                        // the dots of its tabs
    void ScrapResult(int resultCnt, int scrapMapae); // takes a copy of the tablet away; 0 for none
    void ChangeMapaePart(int piece);
    void SlotNetworkResult(uint32_t result, uint32_t index, uint32_t step);

    Enum_MapaeMainTab currentMainTab{};
    Ref<InfinitScroll> infiniteScroll;
    Ref<MapaeInfoCon> InfoCon;
};

// --- Its pages

class MapaeInfoCon : public Component {
public:
    void Open();
    void UpdateUI();
    void ChangeLock(bool isLock);

    bool isAutoEquipActivating = false;
};

class MapaeGrowUpCon : public Component {
public:
    void SetUpgradeResult(int result);
    void UpgradeConClose(int result);
    void SetEvolutionResult(bool result, int resultIdx);
    void SetStationList(); // from the stations that are known now
};

class MapaeCollectionCon : public Component {
public:
    void Open();
};

class MapaeAppearanceCon : public Component {
public:
    void SetSkinIndex(int index); // 0: the look of the first place
    void SetFlag();
};
