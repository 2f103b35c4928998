// The map of a castle under siege: its gates and sacred objects, who carries their power, and the places where the
// player can go. The server tells how it stands each time the map opens, and with that on whose side the player is.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "ui/castles/siege/CastleMapView.h"
#include "ui/framework/CountDown.h"

#include <span>

class Slider;
class Text;

class Castle_WorldMap : public CastleMapView {
public:
    void Open(); // asks for the state of the siege
    void Receive_CastleWorldMapPosInfo(std::span<const SinmulBuffInfo> sinmulBuffInfos);
    void Receive_CastleWorldMapInfo(const SP_CASTLE_WORLDMAPINFO& packet);

    // --- The sacred objects, by their place in the lists below
    void SinmulMemberMove(int object);                          // marks its holder where the game state knows him now
    void SinmulPosSet(int object) { SinmulMemberMove(object); } // the same
    void HPState_CheckIcon(int iType);                          // somebody has taken its power

    // --- Buttons
    void OnClickWarp(int iWarpPointIndex); // chooses that place, one of those that CastleAction::Move leads to
    void OnClickWarp_Request();

    CastleTeam _CastleTeam = CastleTeam::None; // the player's side

    List<Ref<Slider>> slider_SinmulHP, slider_CastleGateHP;
    List<Ref<RectTransform>> rect_Sinmul;
    List<Ref<RectTransform>> rect_SinmulBuff; // their holders
    List<Ref<Text>> text_SinmulBuff_Name;
    List<Ref<RectTransform>> rect_CastleGate; // south, east, the inner gate, north, the inner gate again
    Ref<RectTransform> rect_SubInnerGate;     // its second icon
    Ref<RectTransform> rect_Signboard;
    List<Ref<RectTransform>> rect_Defencer_WarpPoint, rect_Attacker_WarpPoint;
    Ref<RectTransform> rect_Select; // lies in the chosen place
    Ref<Text> Text_Warp_RemainTime, Text_WhyNot;
    Ref<Image> Image_Warp;
    Ref<SceneObject> Defence_Respown;

protected:
    void Disabled() override;
    List<Marks> ZoomedMarks() const override;

private:
    void Clear();
    void Request_CastleTeam(uint32_t ui32TeamCheck); // reads the player's side from what the server has told
    void CastleTeamIcon_Check();
    void Select_Icon();
    void CastleGate_HPState(uint32_t ui32_GateHpPer);
    void ShowOtherGates();
    void CastleSinmul_HPState(uint32_t ui32_SinmulHpPer);
    void HPState_Check(HPType type);
    void SetPointPos_New(int mapID);
    void ResetSinmulMemberPos();
    void PlaceNames(); // in a moment, puts those of the holders where they hide nothing else

    // --- The button that takes the player to the chosen place (Castle_WorldMap_Way.cpp)
    static bool IsOccupied(); // the player's clan is taking the castle, or holds it against somebody who does
    bool CanVolunteer() const;
    enum class WarpButton { Rests, TellsWhyNot, Leads };
    void ShowWarp(WarpButton state, const std::string& text, const char* whyNot = nullptr);
    void WarpRemainSec(uint32_t sec);
    void Warp_TimeProcess(int64_t left);
    void WarpTimeOff();
    void WarpUse_Check(); // whether, and where the player can go now
    void OfferVolunteering();
    void OfferWay(const char* caption, const char* where);
    void OfferAttackersWay(DeadOrAlive state);

    int i32OpenGroupIndex = 0;     // of the map where the player was when this one opened
    int shownMap = 0;              // that the server has told of
    int iWarpPointIndex_Local = 0; // the chosen place
    bool bAttackerCheck = false;   // the button leads there
    CountDown untilWarp;
};
