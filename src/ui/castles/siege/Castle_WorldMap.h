// The map of a castle under siege. It shows the gates, the sacred objects, the holders who carry their power, and the
// places to which the player can warp. Each time it opens, the server sends the state of the siege and the player's
// side.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "ui/castles/siege/CastleMapView.h"
#include "ui/framework/CountDown.h"

class Slider;
class Text;

// Whose life the map of the siege shows, Castle_WorldMap.
enum class HPType : int32_t { CastleGate = 0, CastleSinmul = 1 };

class Castle_WorldMap : public CastleMapView {
public:
    void Open(); // opens the map and asks the server for the state of the siege
    void Receive_CastleWorldMapInfo(const SP_CASTLE_WORLDMAPINFO& packet);
    void SetPointPos_New(); // marks the player and the holders

    // --- The sacred objects; the number is their place in the lists below
    void SinmulMemberMove(int object); // moves the mark of the object's holder to his last known place
    void HPState_CheckIcon(int iType); // shows the object's own sign while nobody carries its power

    // --- Buttons
    // Selects a place to warp to; iWarpPointIndex: a number for CastleAction::Move.
    void OnClickWarp(int iWarpPointIndex);
    void OnClickWarp_Request();

    void TestVec(); // for developers: puts the player's mark on the tile NewVECTOR3 of the castle's map

    CastleTeam _CastleTeam = CastleTeam::None; // the side of the player

    List<Ref<Slider>> slider_SinmulHP, slider_CastleGateHP;
    List<Ref<RectTransform>> rect_Sinmul;
    List<Ref<RectTransform>> rect_SinmulBuff; // the marks of the holders
    List<Ref<Text>> text_SinmulBuff_Name;
    Ref<Text> Text_MyPoint;                     // the player's name at his mark
    List<Ref<RectTransform>> rect_CastleGate;   // south, east and inner gate, as the server lists them
    List<Ref<RectTransform>> rect_SubInnerGate; // further icons of the inner gate, which has three doors
    List<Ref<Slider>> SubInnerLives;
    Ref<RectTransform> NorthGate;
    Ref<Slider> NorthLife;
    Ref<RectTransform> rect_Signboard;
    List<Ref<RectTransform>> rect_Defencer_WarpPoint, rect_Attacker_WarpPoint;
    Ref<RectTransform> rect_Select; // the frame around the selected place
    Ref<Text> Text_Warp_RemainTime, Text_WhyNot;
    Ref<Image> Image_Warp;
    Ref<SceneObject> Defence_Respown;
    Int3 NewVECTOR3;
    float fScale = 1; // how far from the lower left corner of the picture TestVec places the mark

protected:
    void Disabled() override;
    List<Marks> ZoomedMarks() const override;
    Vector2 Focus() const override; // the selected place, or where the player is

private:
    void Clear(); // shows the marks as before a siege; what the server tells then hides some
    void Request_CastleTeam(uint32_t ui32TeamCheck); // finds out the player's side from the server's message
    void CastleTeamIcon_Check();
    void Select_Icon();
    void CastleGate_HPState(uint32_t ui32_GateHpPer);
    void ShowOtherGates(); // those that the server doesn't list
    void CastleSinmul_HPState(uint32_t ui32_SinmulHpPer);
    void HPState_Check(HPType type); // hides the marks of what has fallen
    void ResetSinmulMemberPos();
    void SinmulPosSet(RectTransform& mark, const Int3& tile) const;
    void PlaceNames(); // moves the names of people a moment later, so that they cover nothing else

    // --- The button that warps the player to the selected place (Castle_WorldMap_Way.cpp)
    // Whether the main screen shows that the player's clan is occupying the castle, or is defending it against that.
    static bool IsOccupied();
    // note: stands beside the button; while that is dark, a press says it, too.
    void ShowWarp(bool canWarp, const std::string& caption, const std::string& note);
    void WarpRemainSec(uint32_t sec);
    void Warp_TimeProcess(int64_t left);
    void WarpTimeOff();
    void WarpUse_Check(); // sets the button: whether the player can warp now, and where to
    void OfferWay(const char* caption, const char* where);
    void OfferAttackersWay(DeadOrAlive state);
    const char* WayToCamp() const; // names the selected camp, for attackers who come from elsewhere

    int i32OpenGroupIndex = 0;     // the part of the map where the player was when this window opened
    int shownMap = 0;              // the map in the server's last message
    int iWarpPointIndex_Local = 0; // the selected place
    bool bAttackerCheck = false;   // the player can warp now; it concerns defenders, too
    CountDown untilWarp;
};
