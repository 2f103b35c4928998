// Sieges on the main screen: the stage and its time, gates and sacred objects. The gauges of the fight are in
// SiegePanel_Fight.cpp, the messages in SiegePanel_Events.cpp. Who takes the castle is in CastleTaking.h, and the fight
// of all against all in FreeForAll.h.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenCountDown.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class SceneObject;
class Sinmul_HitAnimation;
class Slider;
class Text;
enum class Siege_State : int32_t;

// How the fight stands, as the server tells it.
struct SiegeProgress {
    int Seconds = 0; // to the start of the fight, then to its end; 0 if it is over
    // Lives in per cent, in the order of SiegeRules::OuterGates and ListedObjects.
    std::array<float, 3> Gates{};
    std::array<float, 4> Objects{};
    List<std::string> Holders; // for each object, who holds its power; can be empty
};

class SiegePanel : public ScreenPart {
public:
    // --- The stage, with the time until the next one
    // Called when the server has sent the stage. untilNext: seconds until what comes next. That is the next stage, or
    // during the siege the fight of all against all.
    void SiegeIcon_Setting(uint32_t untilNext);
    void SiegeTime_Set();        // a step of the countdown
    void SiegeTime_Reset();      // ends it
    void SiegeIcon_Reset();      // hides the icon
    void ShowSiegeHere();        // called when the character enters a map: what the screen shows of a siege there
    void SiegeIcon_FieldCheck(); // shows the icon there, if there is a siege
    void CastleState_Tab();      // for a castle's map: shows the panel in place of the icon
    void QuestCon_StateChange(); // on other maps: hides the panel

    // --- Where others find room below it. Lengths are from the upper edge of the screen
    const Ref<SceneObject>& PanelOfSiege() const { return questTanCon_Child_Castle[0]; }
    bool IsSiegeShown() const; // whether the panel is on the screen
    float EndOfLines();        // the lower end of the panel and of the lines beside the map, such as a countdown
    float EndOfAll();          // also that of the sacred objects, which hang below the middle of the panel

    // --- Events
    // Announces an event; munpaName is the clan that has caused it, if any.
    void SiegeMap_Msg(Siege_State news, const std::string& munpaName);
    void DelayMsg();      // after the end: announces that everybody will be sent away soon
    void TestCastleMsg(); // lets developers see such an announcement

    // --- How the fight stands: the gates, the sacred objects and who holds their power
    void Receive_SiegeTab_ProgressInfo(const SiegeProgress& progress);
    void SiegeTabStart_TimeProcess(); // a step of the countdown: to the start of the fight, then to its end
    void SiegeTimeOff();              // ends that countdown
    enum GaugeTab { Gates = 1, Objects, Research };
    // Shows the gauges of the gates or those of the sacred objects. The third tab has no page of its own.
    void CurCastleWar_State(GaugeTab tab);

    // --- Those who carry the power of a sacred object
    // Stores where the one who carries the power of this object is; tile: a NarrowTile.
    void Castle_SinmulBuffPosSet(int object, uint32_t tile);
    void CastleSinmulBuff_FindPath(int object); // points the arrow at that place, if the player wants that

    void OnClickCastle_Escape(); // asks whether the player wants to leave the castle

    Ref<SceneObject> Btn_Siege, Castle_GateTab, Castle_SinmulTab;
    Ref<Image> Img_Siege, Image_SouthCastleGate, Image_EastCastleGate, Image_NorthCastleGate;
    Ref<Text> Text_Siege, Text_SiegeTab, Text_SiegeTab_RemainTime, Text_CastleGateName, Text_CastleGateTab,
        Text_CastleSinmulTab, Text_CastleReserchTab;
    Ref<Slider> Slider_SouthCastleGateHp, Slider_EastCastleGateHp, Slider_NorthCastleGateHp;
    List<Ref<Slider>> Slider_SinmulHp; // one for each of the four sacred objects, as in the next three lists
    List<Ref<Sinmul_HitAnimation>> HitAnimation;
    List<Ref<Text>> Text_SinmulBuff_Char;
    List<Ref<Image>> Image_SinmulBuff_Char;
    // Only the first one is there, PanelOfSiege. More would be shown and hidden with it.
    List<Ref<SceneObject>> questTanCon_Child_Castle = List<Ref<SceneObject>>::Sized(2);
    Siege_State Temp_SiegeState{}; // the last stage that was announced

    ScreenCountDown fSiege_RemainT;       // on the icon: to the next stage
    ScreenCountDown SiegeStart_LimitTime; // in the panel: to the start of the fight, then to its end
    bool isDecided = false;               // the siege is won or lost, though its time isn't over

private:
    void ShowStageNow(); // shows the icon, or the panel on a castle's map; announces a stage that is new
    void ForgetStage();  // hides the icon and ends its countdown
    void ShowSignsOfObjects();

    bool areObjectsFought = false; // a sacred object has lost life, or somebody carries its power
};
