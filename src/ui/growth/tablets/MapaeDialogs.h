// Dialogs that lie over the page for growing tablets: questions, the automatic run, and results.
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
    // While a dialog is open, the glow behind the page's tablet is hidden (Obj_EffectMask).
    void Open();
    void Hide(); // only hides the dialog, while Close of the derived classes also stops what it has begun
    void ShowPrice(const TabletPrice& price);

    Ref<Text> Text_Station;                        // the name of the station
    Ref<Text> Text_Diamond, Text_Coin, Text_Piece; // the price; the dialog for results has no such labels

protected:
    MapaeDialog() : Component(Steps::None) {}
    Ref<MapaeGrowUpCon> Page() const;
    static void ShowTablet(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int index, int level);
};

class Confirm_MapaeGrowUp : public MapaeDialog {
public:
    void SetInfo(const TabletPrice& price, int mapaeIdx, double successPer); // fills the dialog
    void ClickUpgrade();
    void Close();

    Ref<Text> Text_Chance, Text_Before, Text_After;
    Ref<ItemIcon_New> Icon_Before, Icon_After;
};

class Confirm_MapaeEvolution : public MapaeDialog {
public:
    // Fills the dialog. False if one of the tablets can't be used; the player has been told then.
    bool SetInfo(const TabletPrice& price, double successPer, int targetMapaeIdx,
                 const List<int>& materialMapaeIdxList);
    void ResetInfo();
    void ClickEvolution();
    void Close();

    Ref<Text> Text_Chance;
    Ref<MapaeRegistIcon> TargetMapae;
    List<Ref<MapaeRegistIcon>> TargetMaterialMapae;
};

// Starts an automatic run, and stays open while the tablet grows.
class Control_MapaeAutoGrowUp : public MapaeDialog {
public:
    void SetMapaeInfo(int mapaeIdx);
    void ClickAutoUpgrade();
    void Close(); // ends the run, too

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

// The rewards for failures. A class of its own, since its layout needs less room.
class MapaeFailReward : public SynthesisFailReward {};
