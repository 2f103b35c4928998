/*
 * Fills the map of a castle with the state of its siege and the people who matter in it. Open only
 * asks the server; the work is done when the answer arrives. Clear then shows the parts again, and
 * the later steps hide what doesn't apply, so their order counts: the side decides which camps
 * remain, and gauges are filled before fallen gates are hidden. The holders of sacred objects come
 * from Game().dic_SinmulBuff, so their marks can also be moved between answers.
 */
#include "ui/castles/siege/Castle_WorldMap.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/state/OwnState.h"
#include "game/state/SiegeCourse.h"
#include "game/texts/PlayerText.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/Castles.h"
#include "requests/NetworkMain.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "world/LifeBars.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Castle_WorldMap, CastleMapView,
          FIELDS(slider_SinmulHP, slider_CastleGateHP, rect_Sinmul, rect_SinmulBuff, text_SinmulBuff_Name, Text_MyPoint,
                 rect_CastleGate, rect_SubInnerGate, SubInnerLives, NorthGate, NorthLife, rect_Signboard,
                 rect_Defencer_WarpPoint, rect_Attacker_WarpPoint, rect_Select, Text_Warp_RemainTime, Text_WhyNot,
                 Image_Warp, Defence_Respown),
          ACTIONS(OnClickWarp, OnClickWarp_Request))

namespace {
template <typename Part>
void ShowAll(const List<Ref<Part>>& parts, bool on) {
    for (const Ref<Part>& part : parts) ShowPart(part, on);
}
// The background of a name. Between the two there is a box that only holds the label.
Ref<SceneObject> PlateOf(const Ref<Text>& name) {
    return name->Object().Parent()->Parent();
}
// Moves a mark that would cover a camp to the camp's outer side, where there are no other marks.
void StandBesideCamps(RectTransform& mark, const List<Ref<RectTransform>>& camps) {
    constexpr float Apart = 58, Middle = 732; // in pixels of the picture
    for (const Ref<RectTransform>& camp : camps) {
        // A mark within 58 pixels of a camp at x 700 goes to x 642, and one near a camp at x 800
        // goes to x 858, both at the camp's height. Hidden camps don't count, and the first near
        // camp settles it.
        const Vector2 place = camp->AnchoredPosition();
        if (!IsShown(camp) || Vector2::Distance(mark.AnchoredPosition(), place) >= Apart) continue;
        mark.SetAnchoredPosition(place + Vector2(place.X < Middle ? -Apart : Apart, 0));
        return;
    }
}
void HideFallen(const List<Ref<Slider>>& gauges, const List<Ref<RectTransform>>& icons) {
    // Icons and gauges are matched by their place in the lists; an icon without a gauge is left as
    // it is.
    for (int i = 0; i < std::min(gauges.Count(), icons.Count()); ++i) ShowPart(icons[i], gauges[i]->Value() != 0);
}
constexpr float Whole = 100; // a full gauge, in percent
void SetLife(const Ref<Slider>& gauge, float percent) {
    gauge->SetMax(Whole);
    FillBossLife(gauge, percent);
}
void SetLives(const List<Ref<Slider>>& gauges, uint32_t lives) {
    // One number packs the lives for the whole list. A gauge's place in the list decides which
    // part it reads, so the order in the layout matters.
    for (int place = 0; const Ref<Slider>& gauge : gauges) SetLife(gauge, static_cast<float>(LifeIn(lives, place++)));
}
} // namespace

void Castle_WorldMap::Open() {
    ZoomType = ZoomType::reduce;
    SetZoomUI();
    // Kept for SetPointPos_New, which marks the player only if his inner map belongs to this
    // group.
    if (const auto map = CurrentMap()) i32OpenGroupIndex = map->MainGroupNum;
    Game().networkMain->Request_CastleWorldMapInfo();
    if (const Ref<PC> own = OwnCharacter()) Text_MyPoint->SetText(PlayerText(own->userName));
}
void Castle_WorldMap::Disabled() {
    // Both would otherwise go on working on a map that is no longer visible.
    untilWarp.Stop();
    CancelDelayed("PlaceNames");
}

// --- News

void Castle_WorldMap::Receive_CastleWorldMapInfo(const SP_CASTLE_WORLDMAPINFO& packet) {
    // Set first, because the marks of the player and of the holders are placed on this map.
    shownMap = packet.iMapIndex;
    Clear();
    Request_CastleTeam(packet.ui32CastleGate); // the number for the gates also holds the player's side
    CastleTeamIcon_Check();
    CastleGate_HPState(packet.ui32CastleGate);
    CastleSinmul_HPState(packet.ui32CastleSinmul);
    // Must follow CastleTeamIcon_Check: the player's mark gives way only to camps that are still
    // shown.
    SetPointPos_New();
    WarpUse_Check();
    WarpRemainSec(packet._ui32WarpLimitTick);
}

// Undoes what the previous answer hid. CastleTeamIcon_Check only hides camps, so without this a
// camp hidden once would never come back.
void Castle_WorldMap::Clear() {
    ShowAll(slider_SinmulHP, true);
    ShowAll(rect_Sinmul, true);
    ShowAll(rect_SinmulBuff, false);
    ShowPart(rect_Signboard, true);
    ShowPart(Defence_Respown, true);
    ShowAll(slider_CastleGateHP, true);
    ShowAll(rect_CastleGate, true);
    ShowAll(rect_SubInnerGate, true);
    ShowPart(NorthGate, true);
    ShowAll(rect_Defencer_WarpPoint, true);
    ShowAll(rect_Attacker_WarpPoint, true);
}

// --- Sides

// In the next battle the player may fight for another side.
static const int sideIsForgotten = GameMain::MapEntered.Add([](bool) {
    // On a castle map this is null, so entering the castle keeps the side and entering any other
    // map clears it.
    const auto map = IsOnCastleMap() ? nullptr : PartOf<Castle_WorldMap>(enum_UICon::UICon_Siege);
    if (map) map->_CastleTeam = CastleTeam::None;
});
void Castle_WorldMap::Request_CastleTeam(uint32_t ui32TeamCheck) {
    using Info = SP_CASTLE_WORLDMAPINFO;
    const int side = Info::Side.In(ui32TeamCheck);
    _CastleTeam = side == Info::Attacks   ? CastleTeam::Attacker
                  : side == Info::Defends ? CastleTeam::Defencer
                                          : CastleTeam::None;
}
void Castle_WorldMap::CastleTeamIcon_Check() {
    const bool attacks = _CastleTeam == CastleTeam::Attacker;
    const bool defendsInside = _CastleTeam == CastleTeam::Defencer && IsOnCastleMap();
    // Attackers keep their camps wherever they are, but defenders can move only while they are at
    // the castle and it isn't occupied.
    const bool canMoveInside = defendsInside && !IsOccupied();
    if (!attacks) ShowAll(rect_Attacker_WarpPoint, false);
    if (!canMoveInside) ShowAll(rect_Defencer_WarpPoint, false);
    if (!defendsInside) ShowPart(Defence_Respown, false);
    // Does the same as a click on that place, so a player who can move starts with a selection.
    if (attacks) return OnClickWarp(CastlePlace::SouthCamp);
    if (canMoveInside) return OnClickWarp(CastlePlace::LowerCourt);
    ShowPart(rect_Select, false);
}

// --- The gates and the sacred objects

void Castle_WorldMap::CastleGate_HPState(uint32_t ui32_GateHpPer) {
    // The shift brings the first gate's part to the start of the number, where the first gauge
    // reads it.
    SetLives(slider_CastleGateHP, ui32_GateHpPer >> SP_CASTLE_WORLDMAPINFO::FirstGate);
    // Fills the gauges of the side gates and the north gate, which HPState_Check reads next.
    ShowOtherGates();
    HPState_Check(HPType::CastleGate);
}
void Castle_WorldMap::ShowOtherGates() {
    // The last gauge in the list is the inner gate; the gates beside it have no life of their own
    // and copy it.
    const float innerLife = slider_CastleGateHP.Last()->Value();
    for (const Ref<Slider>& gauge : SubInnerLives) SetLife(gauge, innerLife);
    // SiegeCourse has the life of the north gate while the player is at the castle; before the fight the gate is whole.
    // Strong points have no gates.
    const bool isKnown = IsOnCastleMap(), isFought = Game().Base_SiegeState == Siege_State::Ing;
    const float northLife = isKnown ? OwnState<SiegeCourse>().LifeOf(SiegeRules::NorthGate) : Whole;
    // Outside a fight, an inner gate at 0 means that there are no gates, so the north gate also
    // gets 0 and its icon disappears. During a fight the inner gate may have fallen, which says
    // nothing about the north gate.
    SetLife(NorthLife, isFought || innerLife != 0 ? northLife : 0);
    // Away from the castle during a fight the real life isn't known. The gauge is hidden then,
    // while the assumed 100 keeps the gate's icon visible.
    ShowPart(NorthLife, isKnown || !isFought);
}
void Castle_WorldMap::CastleSinmul_HPState(uint32_t ui32_SinmulHpPer) {
    SetLives(slider_SinmulHP, ui32_SinmulHpPer);
    HPState_Check(HPType::CastleSinmul);
}
void Castle_WorldMap::HPState_Check(HPType type) {
    if (type == HPType::CastleSinmul) return HideFallen(slider_SinmulHP, rect_Sinmul);
    HideFallen(slider_CastleGateHP, rect_CastleGate);
    HideFallen(SubInnerLives, rect_SubInnerGate);
    ShowPart(NorthGate, NorthLife->Value() != 0);
}
void Castle_WorldMap::HPState_CheckIcon(int iType) {
    // The sign of the object marks the player instead, as in ResetSinmulMemberPos.
    if (Castle_FindPath::IsCarriedByPlayer(iType)) ShowPart(rect_MyPoint, false);
    if (!rect_Sinmul.Has(iType) || !slider_SinmulHP.Has(iType)) return;
    const auto holder = Game().dic_SinmulBuff.Get(iType);
    const bool isTaken = holder && !holder->name.empty();
    // Nobody holds the power although the gauge is still at 0: the object stands again, so its
    // gauge is filled to 100 and its icon returns.
    const bool isBack = !isTaken && slider_SinmulHP[iType]->Value() == 0;
    if (isBack) SetLife(slider_SinmulHP[iType], Whole);
    ShowPart(rect_Sinmul[iType], !isTaken);
}

// --- People

void Castle_WorldMap::SetPointPos_New() {
    const InnerMapInfo* place = CurrentInnerMap();
    // The player is marked only if this map and this group of inner maps are the ones he is in;
    // his tile would otherwise land on a picture of another place.
    if (IsMapOfPlayer(shownMap) && place && place->i_Group == i32OpenGroupIndex && IsOnCastleMap()) {
        PlaceOwnMark(shownMap);
        StandBesideCamps(*rect_MyPoint, rect_Attacker_WarpPoint);
        PlaceNames();
    } else {
        ShowPart(rect_MyPoint, false);
    }
    // Comes after the player's own mark was shown, because it hides that mark again if he is a
    // holder.
    ResetSinmulMemberPos();
}
void Castle_WorldMap::PlaceNames() {
    // A little longer than the 0.25 seconds of a zoom, so the names are placed when the marks have
    // their final size.
    constexpr float AfterZooming = 0.3f;
    // Several moves within the wait share one placing. It reads the marks when it runs, so it also
    // covers moves made after it was planned.
    if (IsDelayed("PlaceNames")) return;
    After("PlaceNames", AfterZooming, [this] {
        const auto place = [](const Ref<Text>& name, const Ref<RectTransform>& mark) {
            const Ref<SceneObject> plate = PlateOf(name);
            if (plate->ActiveInHierarchy()) SimpleNamingCon::StandBeside(*plate, mark->Object());
        };
        for (int i = 0; i < std::min(text_SinmulBuff_Name.Count(), rect_SinmulBuff.Count()); ++i)
            place(text_SinmulBuff_Name[i], rect_SinmulBuff[i]);
        place(Text_MyPoint, rect_MyPoint);
    });
}
// A holder is marked with the sign of the object. If the player is one, his ordinary mark is hidden.
void Castle_WorldMap::ResetSinmulMemberPos() {
    // Hides the marks of former holders too, including those that no longer have an entry.
    ShowAll(rect_SinmulBuff, false);
    for (const auto& [object, holder] : Game().dic_SinmulBuff) {
        if (holder->name.empty()) continue;
        if (IsOwnName(holder->name)) ShowPart(rect_MyPoint, false);
        SinmulMemberMove(object);
    }
}
void Castle_WorldMap::SinmulMemberMove(int object) {
    const auto holder = Game().dic_SinmulBuff.Get(object);
    // May be called for a single object; without an entry or a mark for it nothing changes.
    if (!holder || !rect_SinmulBuff.Has(object)) return;
    const Ref<RectTransform>& mark = rect_SinmulBuff[object];
    ShowPart(mark, !holder->name.empty());
    if (holder->name.empty()) return;
    if (text_SinmulBuff_Name.Has(object)) {
        const Ref<Text>& name = text_SinmulBuff_Name[object];
        name->SetText(PlayerText(holder->name));
        ShowPart(PlateOf(name), !IsOwnName(holder->name)); // the player needn't read his own name
    }
    SinmulPosSet(*mark, {holder->PosX, holder->PosY});
    PlaceNames();
}
// The map shows the castle, even if the player is somewhere else.
void Castle_WorldMap::SinmulPosSet(RectTransform& mark, const Int3& tile) const {
    // Until an answer has named a map, the mark stays where it is. The inner map is found from the
    // tile, since a holder can be in another part than the player.
    if (const auto map = shownMap != 0 ? Game().mapManage->GetMapInfo(shownMap) : nullptr)
        mark.SetAnchoredPosition(GetExchangePos(tile.X, tile.Y, shownMap, map->NumberAt(tile)));
}

void Castle_WorldMap::TestVec() {
    constexpr int Castle = 901;
    ShowPart(rect_MyPoint, true);
    rect_MyPoint->SetAnchoredPosition(GetExchangePos(NewVECTOR3.X, NewVECTOR3.Y, Castle, 0) * fScale);
}

// --- Zooming

List<CastleMapView::Marks> Castle_WorldMap::ZoomedMarks() const {
    // MarksOf takes lists, so the single marks are wrapped. Each group keeps its own starting
    // size. The player's mark is missing here because ZoomOverSeconds adds it.
    const List<Ref<RectTransform>> signboard{rect_Signboard}, northGate{NorthGate};
    return {MarksOf(rect_Sinmul),
            MarksOf(rect_SinmulBuff),
            MarksOf(rect_CastleGate),
            MarksOf(rect_Defencer_WarpPoint),
            MarksOf(rect_Attacker_WarpPoint),
            MarksOf(signboard),
            MarksOf(rect_SubInnerGate),
            MarksOf(northGate)};
}
Vector2 Castle_WorldMap::Focus() const {
    // The selection comes before the player's own mark. It lies inside the mark of the chosen
    // place, so the parent's position counts.
    const RectTransform* place = IsShown(rect_Select)    ? rect_Select->Object().Parent()->Rectangle()
                                 : IsShown(rect_MyPoint) ? rect_MyPoint.Get()
                                                         : nullptr;
    // Turns a distance from the lower left corner into one from the middle: on a picture 1000
    // wide, x 700 becomes 200. Without any place the zero vector means the middle itself.
    return place ? place->AnchoredPosition() - LocalContainer->MeasuredSize() * 0.5f : Vector2();
}
