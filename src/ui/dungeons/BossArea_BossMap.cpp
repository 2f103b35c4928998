/*
 * Runs the map of a boss area: its picture, marks, zoom and requests for news. Open prepares the
 * icons and asks for the player's state and the bosses; answers are stored in the shared table,
 * and the update methods redraw from there. _i32LocalGroup ties this together: it is NoGroup while
 * the map is closed, and the start point, the placing of marks and the boss updates all depend on
 * it. Marks are placed by turning a map tile into a point on the picture. The zoom and the
 * button's text run as routines that end when the map is disabled.
 */
#include "ui/dungeons/BossArea_BossMap.h"

#include "engine/Assets.h"
#include "engine/Clock.h"
#include "engine/Preferences.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/texts/Words.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "net/Requests.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Dungeons.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "ui/dungeons/BossAreaCon_BossData.h"
#include "ui/dungeons/BossArea_BossIcon.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/MapMarks.h"
#include "ui/maps/MapZoom.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BossArea_BossMap, Component,
          FIELDS(_Image_WorldMap, _Image_WarpButton, _Image_WarpButton_Block, _Obj_WarpButton, _Loading_BossData,
                 _Text_WarpButton, _Text_WarpButton_Help, _Rect_Area_Town, _Rect_MyPc_Heart, _Rect_Party_Heart,
                 _BossArea_BossIcon, _Image_ZomeBtn, _bossAreaCon_BossData, _i32_BossIconMinScale,
                 _i32_BossIconMaxScale, _i32_UserIconMinScale, _i32_UserIconMaxScale, _i32_MinScale, _i32_MaxScale,
                 _bTestTicket, _i32TestWait, _bUseFixedRandom_RegenTime),
          ACTIONS(OnClick_Warp, OnClick_ZoomIn, OnClickZoomOut, OnClickStartPoint, OnClickTutorial, BuyTicketTalk))

namespace {
constexpr int OnlyGroup = 1;
constexpr int LowestZoom = 1, HighestZoom = 3;
constexpr const char* FirstCheck = "PlayerPrefabsFirstCheckBit"; // the setting that notes that the tutorial was shown

Int3 TileAt(const Vector2& place) {
    return {static_cast<int>(place.X), static_cast<int>(place.Y)};
}
void RunTutorial() {
    // Noted before the talk starts, because the talk closes the map and the next Open must get
    // past this point.
    GameMain::SetPlayerPrefs(FirstCheck, 1);
    const List<int>& talks = TextDataHolder::GetTextData_Define()._List_i32_BossArea_Tutorial_TalkIndex;
    if (!talks.Empty()) UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Many(talks, nullptr);
}
} // namespace

TextData_BossArea& BossArea_BossMap::Areas() {
    return TextDataHolder::GetTextData_BossArea();
}

// --- Opening and closing

void BossArea_BossMap::RegisterIcons() {
    _dic_LocalArea_BossIcon.Clear();
    for (const Ref<BossArea_BossIcon>& icon : _BossArea_BossIcon) {
        ShowPart(icon, false);
        // If two icons have the same _i32Local, the first one is used; the second stays hidden and
        // gets no callbacks.
        if (_dic_LocalArea_BossIcon.Contains(icon->_i32Local)) continue;
        _dic_LocalArea_BossIcon.Add(icon->_i32Local, icon);
        icon->OnBossRegenReched = [this](int local) { BringNextBoss(local); };
        icon->OnClicked = [this](int local) { ShowBossData(local); };
    }
}

void BossArea_BossMap::Open() {
    // Has to come before the requests below, which in the test are answered by the function set
    // here.
    if (Game().gameOption->_b_BossArea_ClientTest) AnswerRequests();
    RegisterIcons();
    _i32LocalGroup = NoGroup;
    Object().SetActive(true);
    // The tutorial's talk closes this map at once.
    if (Preferences().GetInt(FirstCheck) == 0) RunTutorial();
    // If the tutorial has closed the map, nothing is requested. The next Open finds the setting at
    // 1 and carries on.
    if (!Object().ActiveInHierarchy()) return;
    Stop(_Ie_SetWarpButtonText);
    ShowPart(_Obj_WarpButton, false); // hidden until the server has said whether the player has a ticket
    Game().networkMain->BossArea_Request_UserState();
    ClickMapGroup();
}
void BossArea_BossMap::Close() {
    // From here on late news is not drawn: UIUpdate_LocalBoss compares the group, and a delayed
    // request from BringNextBoss checks for NoGroup.
    _i32LocalGroup = NoGroup;
    Object().SetActive(false);
    if (_bossAreaCon_BossData) _bossAreaCon_BossData->Close();
}
void BossArea_BossMap::Disabled() {
    Stop(_Ie_SetWarpButtonText);
    Stop(_Ie_ZoomProcess);
    ShowPart(_Loading_BossData, false);
}

void BossArea_BossMap::AskForBosses(int group) {
    ShowPart(_Loading_BossData, true);
    // The second function ignores how the request ended, so the loading sign goes away after a
    // failure too. The bosses themselves arrive through the update methods.
    Requests::Ask(
        *this, [group] { Game().networkMain->BossArea_Request_GroupData(group); },
        [this](RequestEnd) { ShowPart(_Loading_BossData, false); });
}
void BossArea_BossMap::BringNextBoss(int local) {
    // NextBossTest redraws the icon and so stops the countdown whose callback led here, which is
    // why it goes through After instead of being called directly.
    if (Game().gameOption->_b_BossArea_ClientTest) return After("next boss", 0, [this, local] { NextBossTest(local); });
    // Bosses that come at the same time cause only one request.
    CancelDelayed("ask again");
    // If three bosses are due together, the first two waits are cancelled and the third sends the
    // request. The group is read when the wait ends, so a map closed meanwhile asks for nothing.
    After("ask again", 1, [this] {
        if (_i32LocalGroup != NoGroup) AskForBosses(_i32LocalGroup);
    });
}
void BossArea_BossMap::ClickMapGroup() {
    // An answer that came before the group is set would be skipped by UIUpdate_LocalBoss, but its
    // state would already be in the table, and Select_MapGroupIndex draws from there.
    AskForBosses(OnlyGroup);
    Select_MapGroupIndex(OnlyGroup);
}

const str_BossAreaeStartPointData* BossArea_BossMap::StartPoint() const {
    return Areas().m_dic_EachGroupStartPointData.Find(_i32LocalGroup);
}

void BossArea_BossMap::Select_MapGroupIndex(int group) {
    const str_BossAreaeStartPointData* start = Areas().m_dic_EachGroupStartPointData.Find(group);
    const auto map = start ? Game().mapManage->GetMapInfo(start->_i32MapIndex) : nullptr;
    if (!map) {
        Close();
        return Log::Error("BossArea_BossMap - Select_MapGroupIndex Error - {} / {}", group,
                          start ? "Fail - MapImage Setting Mapinfo" : "None Data GroupIndex Data");
    }
    const auto sprite = MapPicture::Find(map->GetMapImage(false, map->MainGroupNum));
    _Image_WorldMap->SetSprite(sprite);
    // Without a picture the image is made transparent, as it would otherwise be a plain white
    // area.
    _Image_WorldMap->SetColor(sprite ? Color::White : Color::Clear);
    // StartPoint, PlaceOf and DrawBoss read this field, so it must be set before any mark is
    // placed below.
    _i32LocalGroup = group;
    SetZoomReset(LowestZoom);
    SetPositionMyPCPos();
    ResetPartyMemberPos();
    UI_BossDataUpdate();
    ShowPart(_Rect_Area_Town, true);
    Place(_Rect_Area_Town, TileAt(start->_Vec2_StartPoint));
}

// --- The bosses

void BossArea_BossMap::UIUpdate_LocalBoss(int group, int local) {
    const auto& areas = Areas().m_dicTextData_EachGroup_EachLocal_BossAreaIndex;
    // News of another group is not drawn.
    if (group != _i32LocalGroup || !areas.Contains(group)) return;
    if (const Ref<BossArea_BossIcon> icon = _dic_LocalArea_BossIcon.Get(local)) DrawBoss(*icon);
    RenewBossData();
}
void BossArea_BossMap::UI_BossDataUpdate() {
    if (!Areas().m_dicTextData_EachGroup_EachLocal_BossAreaIndex.Contains(_i32LocalGroup)) return;
    for (const auto& [local, icon] : _dic_LocalArea_BossIcon) DrawBoss(*icon);
    RenewBossData();
}
void BossArea_BossMap::RenewBossData() {
    // Group is 0 while the panel shows no boss, so there is nothing to look up.
    if (!IsShown(_bossAreaCon_BossData) || _bossAreaCon_BossData->Group == 0) return;
    // The state is looked up afresh by place, not by boss. A panel that was counting down to a
    // successor therefore turns into that of the living boss once it has come.
    if (const auto state = Areas().TryGetLiveBossAreaInfo(_bossAreaCon_BossData->Group, _bossAreaCon_BossData->Local))
        _bossAreaCon_BossData->SetBossData(*state);
    else
        _bossAreaCon_BossData->Close();
}
void BossArea_BossMap::DrawBoss(BossArea_BossIcon& icon) {
    icon.SetAsBossArea(_i32LocalGroup, icon._i32Local);
    // The index is read after SetAsBossArea, which sets it. A hidden icon may still hold the index
    // of an earlier boss, hence the check for ActiveSelf.
    const _TextData_BossArea* row = Areas().m_dicTextData_BossArea.Get(icon._i32BossAreaIndex);
    if (row && icon.Object().ActiveSelf()) Place(icon.GetComponent<RectTransform>(), TileAt(row->_Vec2BossPos));
}
void BossArea_BossMap::ShowBossData(int local) {
    if (const auto state = Areas().TryGetLiveBossAreaInfo(_i32LocalGroup, local))
        _bossAreaCon_BossData->SetBossData(*state);
}

// --- Places

std::optional<Vector2> BossArea_BossMap::PlaceOf(const Int3& tile) {
    const str_BossAreaeStartPointData* start = StartPoint();
    const auto map = start ? Game().mapManage->GetMapInfo(start->_i32MapIndex) : nullptr;
    if (!map) return {};
    // This is the group of map pictures that the tile belongs to, not the boss group in
    // _i32LocalGroup. GroupPicture then converts the tile to a point for the picture's measured
    // size.
    const int group = Game().mapManage->GetMapGroupNumber(tile, start->_i32MapIndex);
    return GroupPicture(*map, group).PlaceOf(tile, _Image_WorldMap->GetComponent<RectTransform>()->MeasuredSize());
}
void BossArea_BossMap::Place(const Ref<RectTransform>& mark, const Int3& tile) {
    const std::optional<Vector2> place = PlaceOf(tile);
    // Without a place the mark stays where it was.
    if (mark && place) mark->SetAnchoredPosition(*place);
}
void BossArea_BossMap::SetPositionMyPCPos() {
    const str_BossAreaeStartPointData* start = StartPoint();
    const Ref<PC> me = OwnCharacter();
    // The player's mark appears only if he is on the very map that the group's start point names.
    const bool isHere = start && me && start->_i32MapIndex == Game().MyMapIndex;
    if (IsShown(_Rect_MyPc_Heart) != isHere) ShowPart(_Rect_MyPc_Heart, isHere);
    if (isHere) Place(_Rect_MyPc_Heart, me->finaltilexy);
}
void BossArea_BossMap::ResetPartyMemberPos() {
    MarkMap(_Rect_Party_Heart, [this](int map, const Int3& tile) {
        const str_BossAreaeStartPointData* start = StartPoint();
        // Party members on other maps get no place here.
        return start && map == start->_i32MapIndex ? PlaceOf(tile) : std::nullopt;
    });
}
void BossArea_BossMap::SetPositionPartyMember(uint32_t unique) {
    // A single member's move renews the marks of the whole party; strangers are ignored.
    if (Game().dicPartyMember.Contains(unique)) ResetPartyMemberPos();
}
void BossArea_BossMap::OnClickStartPoint() {
    ToastWords("UI.BossArea.StartPoint_Click", true);
}
void BossArea_BossMap::OnClickTutorial() {
    // RunTutorial sets this back to 1 at once, so replaying the tutorial doesn't make it start
    // again at the next Open.
    GameMain::SetPlayerPrefs(FirstCheck, 0);
    GameMain::SetPlayerPrefs("PlayerPrefabsFirstCheckBit2", 0); // kept beside the first one, and never asked for
    RunTutorial();
}

// --- Zooming

void BossArea_BossMap::SetZoomReset(int level) {
    Stop(_Ie_ZoomProcess);
    // The zoom buttons simply pass the level plus or minus 1, and the limits are kept here:
    // zooming in at level 3 asks for 4 and stays at 3.
    _i32_CurScaleLevel = std::clamp(level, LowestZoom, HighestZoom);
    // Levels 1, 2 and 3 give 0, 0.5 and 1. With map scales from 1 to 3, level 2 therefore shows
    // the map at scale 2.
    const float part = static_cast<float>(_i32_CurScaleLevel - LowestZoom) / (HighestZoom - LowestZoom);
    // The buttons count from 0 and the levels from 1.
    for (int i = 0; i < _Image_ZomeBtn.Count(); ++i)
        MapZoom::PaintButton(_Image_ZomeBtn[i], i == _i32_CurScaleLevel - 1);
    // At the lowest zoom the whole map is visible and stays in the middle; otherwise the player can drag it.
    if (const auto drag = _Image_WorldMap->Object().GetComponentInParent<ScrollView>()) {
        drag->Content = _Image_WorldMap->GetComponent<RectTransform>();
        drag->SetEnabled(_i32_CurScaleLevel != LowestZoom);
        if (_i32_CurScaleLevel == LowestZoom) drag->Content->SetAnchoredPosition({});
    }
    const Scales target{.Map = std::lerp(_i32_MinScale, _i32_MaxScale, part),
                        .People = std::lerp(_i32_UserIconMinScale, _i32_UserIconMaxScale, part),
                        .Bosses = std::lerp(_i32_BossIconMinScale, _i32_BossIconMaxScale, part)};
    if (Object().ActiveInHierarchy()) Start(_Ie_ZoomProcess, Zoom(target));
}
Routine BossArea_BossMap::Zoom(Scales target) {
    constexpr float Length = 0.5f;
    const auto scale = [](const auto& part, float to) {
        if (part) part->Object().SetLocalScale({to, to, 1});
    };
    const auto scaleOf = [](const auto& part, float otherwise) {
        return part ? part->Object().LocalScale().X : otherwise;
    };
    // Starts from the scales now on screen, so a press during a running zoom continues without a
    // jump. The first icon stands for all of them, since they are scaled together.
    const Scales from{scaleOf(_Image_WorldMap, 1), scaleOf(_Rect_MyPc_Heart, 1),
                      _BossArea_BossIcon.Empty() ? 1 : scaleOf(_BossArea_BossIcon[0], 1)};
    const float begin = Clock::GameTime();
    while (true) {
        // Halfway through, after 0.25 seconds, a map going from scale 1 to 3 is at 2. The clamp
        // makes the last step exactly 1, so the loop ends on the target scales even if a frame
        // comes late.
        const float part = std::clamp((Clock::GameTime() - begin) / Length, 0.f, 1.f);
        scale(_Image_WorldMap, std::lerp(from.Map, target.Map, part));
        const float people = std::lerp(from.People, target.People, part),
                    bosses = std::lerp(from.Bosses, target.Bosses, part);
        scale(_Rect_MyPc_Heart, people);
        for (const Ref<RectTransform>& mark : _Rect_Party_Heart) scale(mark, people);
        for (const Ref<BossArea_BossIcon>& icon : _BossArea_BossIcon) scale(icon, bosses);
        // Checked after the scales are written, so that the final ones are applied too.
        if (part == 1) break;
        co_await NextFrame();
    }
}
