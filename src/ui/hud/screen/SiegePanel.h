// Sieges: their time, gates and sacred objects, who holds the castle, and the fight of all against all.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class NPC;
class RectTransform;
class SceneObject;
class Sinmul_HitAnimation;
class Slider;
class Text;
struct stMunpaSymbolInfo;
enum class Siege_State : int32_t;

class SiegePanel : public ScreenPart {
public:
    // --- The stage, with the time until the next one
    void SiegeIcon_Setting(uint32_t seconds); // the server has told the stage, and how long it lasts
    void SiegeTime_Set();                     // counts one second
    void SiegeTime_Reset();                   // counts no more
    void SiegeIcon_Reset();                   // takes the sign away
    void NameSiege();            // by what a press leads to: the fight, or an army that takes the player in
    void CountToLastVolunteer(); // as long as armies still take the player in
    void ClickSiege();
    void SiegeIcon_FieldCheck(); // on entering a map
    void CastleState_Tab();      // at the castle this panel takes the place of the sign
    void QuestCon_StateChange(); // and elsewhere it is away

    // --- Events
    void SiegeMap_Msg(Siege_State news, const std::string& munpaName); // whose clan it is about, if any
    void DelayMsg();                                                   // after the end: everybody is sent away soon
    void TestCastleMsg();                                              // for developers

    // --- How the fight stands: the gates, the sacred objects and who holds their power
    void Receive_SiegeTab_ProgressInfo(int seconds, uint32_t gates, uint32_t sinmuls, const List<std::string>& holders);
    void SiegeTabStart_TimeProcess(); // counts down to its end
    void SiegeTimeOff();              // counts no more
    enum WarGoal { Gates = 1, Objects };
    void CurCastleWar_State(WarGoal goal); // shows the gauges of that goal

    // --- What the player's side has to do, and the way there (SiegePanel_Goals.cpp)
    static int SideOfPlayer();   // a SiegeRules::Side
    void GoToGoal();             // what is to be done now
    void GoToGate(int gate);     // as they stand above: south, east, north
    void GoToObject(int object); // sacred ones, in their order

    // --- The clan that is taking the castle, and the sign over what it must hold
    void Castle_OccupyState(uint32_t seconds, const std::string& munpaName, const stMunpaSymbolInfo& symbol,
                            uint32_t maxSeconds);
    void OccupyTime_Start(); // counts one second
    void OccupyTime_End();
    void OccupyCon_Active(bool on);
    void SiegeSignboard_Display(const Ref<NPC>& signboard);
    void SiegeSignboard_Active(bool bActive);

    // --- Those who carry the power of a sacred object
    void Castle_SinmulBuffPosSet(int charUnique, uint32_t tile, uint32_t mapIndex);
    void CastleSinmulBuff_FindPath(int charUnique); // to the place that the former has stored

    // --- The time until everybody fights everybody
    void Set_Free_For_All_RemainTime(uint32_t seconds); // the server has told it
    void Init_Free_For_All();                           // shows it at the castle, and nowhere else
    void Free_For_All_RemainTime();                     // begins to count,
    void Free_For_All_RemainTime_InvokeRepeating();     // counts one second
    void Free_For_All_TimeOut();                        // and ends
    void Free_For_All_ActiveControl(bool on);
    void OnClickFree_For_All_Expain(); // explains it, though not twice in a row
    void Set_ExpainActive();           // from now on it can be explained again

    void OnClickCastle_Escape(); // the way out

    Ref<SceneObject> Btn_Siege, Castle_GateTab, Castle_SinmulTab, OccupyCon, SiegeTarget, Go_Free_For_All_RemainCon,
        SiegeGoalCon;
    Ref<Image> Img_Siege, Image_SouthCastleGate, Image_EastCastleGate, Image_NorthCastleGate, Image_MunpaMark,
        image_SiegeTarget;
    Ref<Text> Text_SiegeName, Text_Siege, Text_SiegeTab, Text_SiegeTab_RemainTime, Text_CastleGateName,
        Text_CastleGateTab, Text_SiegeGoal, Text_CastleSinmulTab, Text_CastleOccupy, Text_SiegeTimer, Text_SiegeTarget,
        Text_FreeForAll_RemainTime;
    Ref<Slider> Slider_SouthCastleGateHp, Slider_EastCastleGateHp, Slider_NorthCastleGateHp, Slider_CastleOccupy;
    List<Ref<Slider>> Slider_SinmulHp; // of the four sacred objects, as the next three
    List<Ref<Sinmul_HitAnimation>> HitAnimation;
    List<Ref<Text>> Text_SinmulBuff_Char;
    List<Ref<Image>> Image_SinmulBuff_Char;
    Ref<RectTransform> rect_SiegeOccupyTextCon, rect_SiegeOccupyCon;
    List<Ref<SceneObject>> questTanCon_Child_Castle = List<Ref<SceneObject>>::Sized(2);
    Siege_State Temp_SiegeState{}; // the last one that was told

    // Countdowns: each has the server time of its end, and the seconds until then.
    uint32_t fSiege_RemainT = 0, fBasic_RemainT = 0;                            // of the stage
    uint32_t SiegeStart_LimitTime = 0, basicRemainT = 0;                        // of the fight
    uint32_t ui32_Free_For_All_RemainTime = 0, ui32_Free_For_All_BasicTime = 0; // until all fight all
    uint32_t ui32_Timer_Local = 60;                                             // seconds until the castle is taken
    bool bFree_For_All_ExpainActive = false;                                    // was explained a moment ago
    std::string taker;         // the clan that has taken the castle last, or is about to
    bool isBoardThere = false; // the sign that shows who holds the castle
    bool isDecided = false;    // won or lost, though the time isn't up
    Int3 SinmulVector2Int;     // where the one was whom the player sought last for that power

private:
    void ShowGoal();
};
