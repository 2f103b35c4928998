// The window of the castle siege: who declares it, who helps the defenders, the way there, and the castle's own area.
#pragma once

#include "ui/framework/UICon.h"

class Castle_WorldMap;
class Control_Alliance;
class Control_CastleManegement;
class Control_Declare;
class Control_SiegeMove;
class Text;
enum class DeclaerState : int32_t;
enum class SiegeConfirmType : int32_t;

class Uicon_Siege : public UICon {
public:
    static void OpenWays(); // into the siege, also for volunteers
    void Open() override;
    void Close() override;
    void TabClick(int iTabNum);
    void AllOff();
    void KeepTab(); // an answer has opened its panel: one that was late goes again

    void Confirm_Close(SiegeConfirmType iType); // a question of the panel of declarations
    void OrderDone(int action);                 // a CastleAction: goes on from the question that was answered with it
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
    int tab = 0;
};

// Its panel of ways into the siege.
class Control_SiegeMove : public Component {
public:
    void Setting(int iCastleIndex);
    void OnClickOutMove();
    void LightWayOut(); // for whom it leads there
    void Clear();

    Ref<SceneObject> go_OutWarpPoint, go_InWarpPoint;
    Ref<::Castle_WorldMap> Castle_WorldMap;

    Control_SiegeMove() : Component(Steps::None) {}
};
