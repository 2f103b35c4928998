// The part of the world map that marks characters (the player, his party and hunted killers), and where his quests
// lead.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/PackedValues.h"
#include "requests/NetworkMain.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/maps/MapMarks.h"
#include "ui/maps/worldmap/PointPool.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Brings all marks in line with the map and group that are open. The killers' marks are hidden
// before the server is asked, because its answer comes later and the old marks would stand on the
// wrong picture until then.
void UICon_WorldMap::SetPointPos() {
    ShowOwnPoint();
    ResetPartyMemberPos();
    HideChaos();
    AskForChaos();
    ShowQuestPoints();
}

// --- The player

void UICon_WorldMap::ShowOwnPoint() {
    const InnerMapInfo* place = CurrentInnerMap();
    // A picture shows one group of one map, so both must match. Without a current inner map the
    // mark is hidden.
    const bool isHere = i32OpenMapIndex == Game().MyMapIndex && place && place->i_Group == i32OpenGroupIndex;
    ShowPart(Image_MyPoint, isHere);
    if (isHere && Image_MyPoint) Image_MyPoint->SetAnchoredPosition(PlaceOf(OwnCharacter()->finaltilexy));
}
// News can arrive while there is no UIManager, so callers must expect null.
static Ref<UICon_WorldMap> OpenWorldMap() {
    return UIManager::instance ? Opened<UICon_WorldMap>(enum_UICon::UICon_WorldMap) : nullptr;
}
// The variable is there for its initialiser, which registers the handler when the program starts.
static const int ownPointFollows = FieldNews::OwnTileChanged.Add([](const Int3&) {
    if (const auto map = OpenWorldMap()) map->ShowOwnPoint();
});

// --- Quests

static bool refreshesQuestPoints = WindowKinds::RefreshesWith<UICon_WorldMap>(
    Refresh::Wanted, enum_UICon::UICon_WorldMap, [](UICon_WorldMap& window) { window.ShowQuestPoints(); });

// Each goal has a number on the map, and a line in the list.
void UICon_WorldMap::ShowQuestPoints() {
    QuestPoints->ClearPool();
    List<std::string> lines;
    for (const auto& [quest, tile] : QuestPlaces()) {
        // Quests that lead elsewhere are skipped before counting, so the numbers have no gaps: if
        // the second of three quests is on another map, the others get 1 and 2.
        if (!IsOnPicture(quest->iQuest_GoalLocationMapIDX, tile)) continue;
        const int number = lines.Count() + 1;
        QuestPoints->Pool(PlaceOf(tile), number, Tesst_fscale[ZoomStep()]);
        lines.Add(fmt::format("{}  {}", number, quest->GetName()));
    }
    WriteText(Text_QuestPoints, Join(lines, "\n"));
    ShowPart(QuestNames, !lines.Empty());
}

// --- The party

static const int partyIsFollowed[] = {
    FieldNews::PartyMoved.Add([] {
        if (const auto map = OpenWorldMap()) map->ResetPartyMemberPos();
    }),
    FieldNews::PartyMemberMoved.Add([](uint32_t unique) {
        if (const auto map = OpenWorldMap()) map->PartyMemberMove(unique);
    }),
};
void UICon_WorldMap::MemberPosInit() {
    for (const Ref<RectTransform>& mark : Image_PartyMemberPoint) ShowPart(mark, false);
}
void UICon_WorldMap::ResetPartyMemberPos() {
    // The world view shows no party marks. On other views, a member on another map or in another
    // group gets no position.
    if (MapType_ == MapType::World) return MemberPosInit();
    MarkMap(Image_PartyMemberPoint, [this](int map, const Int3& tile) {
        return IsOnPicture(map, tile) ? std::optional(PlaceOf(tile)) : std::nullopt;
    });
}
void UICon_WorldMap::PartyMemberMove(uint32_t unique) {
    // Movement of anyone outside the party is ignored. For a member, all marks are set again, not
    // just his.
    if (Game().dicPartyMember.Contains(unique)) ResetPartyMemberPos();
}
bool UICon_WorldMap::IsOnPicture(int map, const Int3& tile) const {
    return map == i32OpenMapIndex && Game().mapManage->GetMapGroupNumber(tile, map) == i32OpenGroupIndex;
}

// --- Hunted killers

// The answer doesn't say which map it is for. If another map is shown by then, the server is asked again.
void UICon_WorldMap::AskForChaos() {
    // Only one request runs at a time. If map 3 was asked for and map 5 is opened meanwhile, a
    // call for map 5 ends here; when the first request ends, 3 differs from 5 and map 5 is asked
    // for then.
    if (isAskingForChaos) return;
    isAskingForChaos = true;
    const int asked = i32OpenMapIndex;
    Requests::AskPatiently(
        *this, [asked] { Game().networkMain->GetMapChaosList(asked); },
        [this, asked](RequestEnd) {
            // This must come first, or the call of AskForChaos below would return at once.
            isAskingForChaos = false;
            if (asked == i32OpenMapIndex || !Object().ActiveInHierarchy()) return;
            // SetChaosPos places killers by the map that is open when the answer arrives, so marks
            // from an answer for another map are wrong and must go.
            HideChaos();
            if (MapType_ == MapType::Local) AskForChaos();
        });
}

void UICon_WorldMap::HideChaos() {
    // This counts the marks in use. The marks stay in the list, hidden, and MarkKiller takes them
    // again from the front.
    i32ChaosArr = 0;
    for (const Ref<RectTransform>& mark : Image_ChaosPoint) ShowPart(mark, false);
}
void UICon_WorldMap::CreateChaosPoint() {
    // The first mark is the pattern, so the list must not be empty. SetChaosPos returns early if
    // it is.
    const Ref<SceneObject> first = &Image_ChaosPoint[0]->Object();
    const Ref<SceneObject> mark = SceneObject::Copy(first, first->Parent());
    mark->SetLocalScale(first->LocalScale()); // the size that marks have at the present zoom
    Image_ChaosPoint.Add(mark->GetComponent<RectTransform>());
}

void UICon_WorldMap::SetChaosPos(int page, std::span<const stHaksalPlayerInfo> info) {
    // The killers come in pages. Page 1 starts afresh, and later pages add their marks after those
    // already in use.
    if (page == 1) HideChaos();
    if (MapType_ == MapType::World || Image_ChaosPoint.Empty()) return;
    for (const stHaksalPlayerInfo& killer : info) {
        // A killer without a position can't be placed, and the player himself already has a mark
        // of his own.
        if (killer._ui32Position == 0 || killer._ui32Unique == Game()._PlayData->CharUnique) continue;
        const Int3 tile = PackedValues::TileOf(killer._ui32Position);
        if (Game().mapManage->GetMapGroupNumber(tile, i32OpenMapIndex) != i32OpenGroupIndex) continue;
        MarkKiller(killer._ui32Unique, killer._wcName, tile);
    }
    QuestPoints->Object().SetAsLastSibling(); // drawn above the killers' marks, since these numbers take no presses
}

void UICon_WorldMap::MarkKiller(uint32_t unique, const std::string& name, const Int3& tile) {
    // Copies are made only when the marks run out: with three marks, the fourth killer has index
    // 3, which isn't there yet.
    if (!Image_ChaosPoint.Has(i32ChaosArr)) CreateChaosPoint();
    const Ref<RectTransform> mark = Image_ChaosPoint[i32ChaosArr++];
    SceneObject& object = mark->Object();
    object.SetName(std::to_string(unique));
    object.SetActive(true);
    object.SetAsLastSibling();
    mark->SetAnchoredPosition(PlaceOf(tile));
    const auto icon = UIManager::instance->GetSprite("Icon_CrazyKiller_06", AtlasType::BundleIconAtlas);
    if (const auto picture = object.GetComponentInChildren<Image>(true); icon && picture) picture->SetSprite(icon);
    WriteText(object.GetComponentInChildren<Text>(true), Words("UI.VILLAIN.MARK") + "\n" + PlayerText(name));
    Ref<Button> button = object.GetComponent<Button>();
    if (!button) button = object.AddComponent<Button>();
    // The mark may have served another killer before. If his handler stayed, one press would also
    // ask for a warp to him.
    button->OnClick.Clear();
    // The name is copied into the handler, which outlives the data of the answer.
    button->OnClick.Add([this, unique, name] { ClickChaosPoiont(unique, name); });
}

void UICon_WorldMap::ClickChaosPoiont(uint32_t unique, const std::string& NickName) {
    Log::Info("ClickChaosPoint :  NickName -  {} / unique : {}", NickName, unique);
    // Whether the player may warp is checked at the press, since it can change after the mark was
    // made.
    if (Game().MayWarp()) Game().networkMain->WarpToChaos(unique);
}
