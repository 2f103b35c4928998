// The window in which the player chooses a dungeon. It has main tabs, sub tabs for kinds of dungeons, and a panel for
// each kind, of which one is shown.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Control_Dungeon_Boss;
class Control_Dungeon_BossRaid;
class Control_Dungeon_Cooperate;
class Control_Dungeon_DPSDungeon;
class Control_Dungeon_Daily;
class Control_Dungeon_Event;
class Control_Dungeon_InfinityTower;
class Control_Dungeon_Lawnessless;
class Control_Dungeon_Party;
class Control_Dungeon_Special;
class Control_Dungeon_TransformSujib;
class Control_Dungeon_WaveDungeon;
class DungeonPanel;
class MunpaDungeonCon;
class Text;
class WorldHuntingDungeonCon;

class DungeonTab : public Component {
public:
    void SetActive(bool IsActive);

    Ref<Text> _TabNameText;
    Ref<SceneObject> _SelectedObejct;

    DungeonTab() : Component(Steps::None) {}
};

class UICon_Dungeon : public UICon {
public:
    void Open() override;
    void ClickMainTab(int tab); // tab: a value of enum_DungeonMainTab
    void ClickSubTab(int tab);  // tab: the place of the sub tab, from 0
    void UpdateUI();            // updates the shown panel
    void ShowWhatIsHeld();      // the same, if it shows something of the player's things or money
    void GetDataResult();       // the server has sent the remaining times and entries
    void AllOff();

    // The next list opens the details of this dungeon at once; 0: none.
    int OpenedFromDogamIdx = 0;

    // --- The panels, of which one is shown at a time
    Ref<::Control_Dungeon_Special> Control_Dungeon_Special;
    Ref<Control_Dungeon_Boss> _Control_Dungeon_Boss;
    Ref<Control_Dungeon_Party> _Control_Dungeon_Party;
    Ref<Control_Dungeon_Daily> _Control_Dungeon_Daily;
    Ref<Control_Dungeon_Event> _Control_Dungeon_Event;
    Ref<Control_Dungeon_Cooperate> _Control_Dungeon_Cooperate;
    Ref<Control_Dungeon_Lawnessless> _Control_Dungeon_Lawnessless;
    Ref<Control_Dungeon_BossRaid> _Control_Dungeon_BossRaid;
    Ref<Control_Dungeon_DPSDungeon> _Control_Dungeon_DPS;
    Ref<Control_Dungeon_WaveDungeon> _Control_Dungeon_Wave;
    Ref<Control_Dungeon_TransformSujib> _Control_Dungeon_TransformSujib;
    Ref<::MunpaDungeonCon> MunpaDungeonCon, WorldMunpaDungeonCon;
    Ref<::WorldHuntingDungeonCon> WorldHuntingDungeonCon;
    Ref<::Control_Dungeon_InfinityTower> Control_Dungeon_InfinityTower;

    // --- The tabs
    List<Ref<DungeonTab>> _MainTab;
    Ref<SceneObject> _SubTabCon;
    List<Ref<SceneObject>> _SubTab, _SubTabActive;
    List<Ref<Text>> _Text_SubTab;
    Ref<Text> _Text_Explanation; // says when the daily times start anew
    enum_DungeonMainTab _MainTabType{};
    // What the sub tabs stand for: kinds of dungeons (DungeonUITab), or hunting grounds.
    List<int> _List_SubTabType, huntingGrounds;

protected:
    void Created() override;

private:
    struct PanelOfKind {
        DungeonUITab Kind;
        Ref<UICon> Panel;
        bool TellsReset = false; // a line above it says when the daily times start anew
    };
    std::vector<PanelOfKind> Panels() const;
    std::vector<Ref<DungeonPanel>> ShownLists() const;
    void ShowPanel(DungeonUITab kind);
};
