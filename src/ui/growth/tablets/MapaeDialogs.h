// What the page for growing asks and tells over itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/growth/synthesis/SynthesisFailReward.h"
#include "ui/growth/tablets/TabletParts.h"

class ItemIcon_New;
class MapaeGrowUpCon;
class MapaeRegistIcon;
class Text;

class MapaeDialog : public Component {
public:
    void Open();
    void ShowPrice(const TabletPrice& price);

    Ref<Text> Text_Station;                        // where it happens
    Ref<Text> Text_Diamond, Text_Coin, Text_Piece; // what it costs; the result has none of these

protected:
    MapaeDialog() : Component(Steps::None) {}
    Ref<MapaeGrowUpCon> Page() const;
    // The tablet at a level; without a name nothing changes.
    static void ShowTablet(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int index, int level, int rank);
};

class Confirm_MapaeGrowUp : public MapaeDialog {
public:
    void SetInfo(const TabletPrice& price, int mapaeIdx, int successPer);
    void ClickUpgrade();
    void Close();

    int rank = 0, upgradeLevel = 0; // of the tablet
    Ref<Text> Text_Chance, Text_Before, Text_After;
    Ref<ItemIcon_New> Icon_Before, Icon_After;
};

class Confirm_MapaeEvolution : public MapaeDialog {
public:
    // False when one of them can't be used; the player has been told.
    bool SetInfo(const TabletPrice& price, float successPer, int targetMapaeIdx, const List<int>& materialMapaeIdxList);
    void ResetInfo();
    void ClickEvolution();
    void Close();

    Ref<Text> Text_Chance;
    Ref<MapaeRegistIcon> TargetMapae;
    List<Ref<MapaeRegistIcon>> TargetMaterialMapae;
};

// While a tablet grows by itself.
class Control_MapaeAutoGrowUp : public MapaeDialog {
public:
    void SetMapaeInfo(int mapaeIdx);
    void ClickAutoUpgrade();
    void Close();

    int rank = 0, upgradeLevel = 0; // of the tablet
    Ref<ItemIcon_New> Icon_Mapae;
    Ref<Text> Text_Name;
};

class Control_MapaeEvolutionResult : public MapaeDialog {
public:
    void SetEvolutionResult(int resultMapaeIdx);
    void Close();

    Ref<MapaeRegistIcon> ResultMapae;
    Ref<Text> Text_Result;
};

// The rewards for failures; its layout needs less room.
class MapaeFailReward : public SynthesisFailReward {};
