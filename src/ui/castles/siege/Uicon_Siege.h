// The window for the siege of a castle. Its pages show the declarations of war, the clans that help the defenders, the
// way into the siege, and the area that belongs to the castle.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/hud/death/WayBackToLife.h"

class Castle_WorldMap;
class Control_Alliance;
class Control_CastleManegement;
class Control_Declare;
class Control_SiegeMove;
class Text;
enum class DeclaerState : int32_t;

// The questions on the page of declarations, Uicon_Siege.
enum class SiegeConfirmType : int32_t { Confirm_Declare = 0, Confirm_DeclareCancel = 1, Confirm_Defence = 2 };

class Uicon_Siege : public UICon, public WayBackToLife {
public:
    static void OpenWays();                   // opens the page with the way into the siege; volunteers use it, too
    static Ref<Castle_WorldMap> VisibleMap(); // the map on that page; null while the player doesn't see it
    void Open() override;
    void Close() override;
    void TabClick(int iTabNum);
    void AllOff();
    void KeepTab(); // hides pages that a late answer has opened, so that only the selected one stays

    void Confirm_Close(SiegeConfirmType iType); // closes one of the questions on the page of declarations
    // The server has carried out this CastleAction: closes the question about it and refreshes the page.
    void OrderDone(int action);
    // Shows the tabs that the player's clan can use. iCastleEnterType: see SP_CastleInfo.
    void SiegeTab_Control(DeclaerState state, bool bCastleWar_Ing, int iCastleEnterType);

    List<Ref<Text>> Text_SiegeTabs;
    List<Ref<Button>> MainSiegeTabs;
    Ref<SceneObject> MainSiegeTabLine, MainSiegeTabLine_MenegeMent;
    Ref<Control_Declare> control_Declare;
    Ref<Control_Alliance> control_Alliance;
    Ref<Control_SiegeMove> control_SiegeMove;
    Ref<Control_CastleManegement> control_CastleManegement;

private:
    static constexpr int NoTab = -1;
    int tab = NoTab; // a SiegeTab
};

// The page with the way into the siege.
class Control_SiegeMove : public Component {
public:
    void Setting(int iCastleIndex);
    void OnClickOutMove();
    void LightWayThere(); // the button that leads to the siege: grey if the player can't go there now
    void Clear();

    Ref<SceneObject> go_OutWarpPoint, go_InWarpPoint;
    Ref<::Castle_WorldMap> Castle_WorldMap;

    Control_SiegeMove() : Component(Steps::None) {}
};
