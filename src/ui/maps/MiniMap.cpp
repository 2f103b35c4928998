/*
 * Keeps marks for characters and exits on the minimap's picture, and handles its range, its clicks
 * and the link to the player's place. News from the field drives the marks: the subscriptions
 * below find the minimap on screen and add, move or remove marks there. Character marks are kept
 * by the character's unique number, exit marks in a list of their own, and both come from one
 * pool. The chosen range lives in the preferences, and UICon_Minimap is told to show it after a
 * change.
 */
#include "ui/maps/MiniMap.h"

#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/Words.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MiniMapMark.h"
#include "ui/maps/UICon_Minimap.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MiniMap, Component, FIELDS(Template, Template_Parent, Rect_MiniMap, _MiniMapScaleControlCon),
          ACTIONS(Click_RegistHrfCurPosTP, ClickUpScale, ClickDownScale))

namespace {
// Three times the usual size of a character's mark, in both directions.
constexpr Vector2 ExitSize{30, 30};
} // namespace

// Clickable things that aren't characters have no entry among the marks, so they are passed over.
static void Forget(Clickable& who) {
    const Ref<Character> character = Ref<Clickable>(&who).As<Character>();
    const Ref<MiniMap> map = character ? OnScreen(&BaseScreenUI::MiniMap_) : nullptr;
    if (map) map->RemoveCharacter(character);
}
// The array exists for its initialisers, which subscribe when the program starts. The handlers
// look for the minimap each time, as it may not be on screen.
static const int marksFollow[] = {
    FieldNews::SentOn.Add([](Character& who) {
        if (const auto map = OnScreen(&BaseScreenUI::MiniMap_)) map->FollowCharacter(who);
    }),
    FieldNews::RoleChanged.Add([](Character& who) {
        if (const auto map = OnScreen(&BaseScreenUI::MiniMap_)) map->RefleshCharacter(&who);
    }),
    FieldNews::PartyChanged.Add([] {
        if (const auto map = OnScreen(&BaseScreenUI::MiniMap_)) map->RefleshCharacter_All();
    }),
    FieldNews::PlaceEntered.Add([](const InnerMapInfo&) {
        if (const auto map = OnScreen(&BaseScreenUI::MiniMap_)) map->ShowExits();
    }),
    FieldNews::Left.Add(Forget),
    FieldNews::LiesDead.Add([](Character& who) { Forget(who); }),
};

// Brings the mark in line with what the character is now: removes it if no kind fits any more,
// makes it if it is missing, and otherwise reuses it with the new look.
void MiniMap::RefleshCharacter(const Ref<Character>& character) {
    const std::optional<MarkLook> look = CheckNeedCharcter(character);
    if (!look) return RemoveCharacter(character);
    if (!Template || !Rect_MiniMap) return;
    Ref<Object_On_MiniMap_Base> mark = Dic_Npc_Obj.Get(character->unique);
    if (!mark) {
        mark = AddMark();
        Dic_Npc_Obj.Set(character->unique, mark);
    }
    PlaceMark(*mark, character->finaltilexy);
    mark->SetCharacter(character, *look);
}

// Only moves a mark that exists. Whether a character deserves one is decided in RefleshCharacter,
// so this stays cheap for each step.
void MiniMap::FollowCharacter(const Character& character) {
    if (const Ref<Object_On_MiniMap_Base> mark = Dic_Npc_Obj.Get(character.unique))
        PlaceMark(*mark, character.finaltilexy);
}

Ref<Object_On_MiniMap_Base> MiniMap::AddMark() {
    // The pool is made with the first mark, since the layout fills in Template only after
    // construction. Callers check Template and Rect_MiniMap beforehand.
    if (!Pool_MapObj) Pool_MapObj.emplace(Template);
    const Ref<Object_On_MiniMap_Base> mark = Pool_MapObj->GetItem();
    mark->Object().SetParent(&Rect_MiniMap->Object());
    return mark;
}
// The mark is anchored to its tile, so it stays there when the picture is enlarged.
void MiniMap::PlaceMark(const Object_On_MiniMap_Base& mark, const Int3& tile) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    const int number = Game().MyMapNum;
    // The picture shows a group of inner maps, so the tile's place depends on the player's group;
    // -1 stands for an inner map that the list doesn't have.
    const GroupPicture picture(*map, map->InnerMapInfo_.Has(number) ? map->InnerMapInfo_[number].i_Group : -1);
    // With a picture size of 1 by 1 the place comes out as a share of the picture, which is what
    // an anchor needs. The offset of zero then puts the mark exactly there.
    mark.Object().Rectangle()->SetAnchor(picture.PlaceOf(tile, {1, 1}));
    mark.Object().Rectangle()->SetAnchoredPosition({});
}
void MiniMap::TakeBack(const Ref<Object_On_MiniMap_Base>& mark) {
    mark->Object().SetParent(Template_Parent);
    // The pool exists here, because marks come from AddMark, which makes it.
    Pool_MapObj->PoolItem(mark);
}

void MiniMap::ShowExits() {
    // The old marks go before the checks below, so that exits of the last map vanish even if
    // nothing new can be shown.
    for (const Ref<Object_On_MiniMap_Base>& mark : exits) TakeBack(mark);
    exits.Clear();
    const Ref<PC> own = OwnCharacter();
    const List<Vector3>* places = Game().Dic_WarpList.Find(Game().MyMapIndex);
    if (!own || !places || !Template || !Rect_MiniMap) return;
    List<Int3> tiles;
    for (const Vector3& place : *places) tiles.Add({TruncateToInt<int>(place.X), TruncateToInt<int>(place.Y)});
    // The answers stand in the order of the tiles, so isNear[i] belongs to tiles[i].
    const List<bool> isNear = Game().mapManage->IsSameMapGroup(Game().MyMapIndex, own->finaltilexy, tiles);
    for (int i = 0; i < tiles.Count(); ++i) {
        if (!isNear[i]) continue;
        const Ref<Object_On_MiniMap_Base> mark = AddMark();
        PlaceMark(*mark, tiles[i]);
        mark->Object().SetAsFirstSibling(); // so that characters are drawn above it
        mark->SizeInit(ExitSize);
        mark->SetImage("Icon_Dungeon2", AtlasType::BundleIconAtlas, Color::White);
        exits.Add(mark);
    }
}

void MiniMap::RefleshCharacter_All() {
    List<uint32_t> gone; // such as those of the last map
    // The numbers are collected first, as removing entries while walking through the dictionary
    // would disturb the loop.
    for (const auto& [unique, mark] : Dic_Npc_Obj)
        if (!mark->_Character_Target) gone.Add(unique);
    for (const uint32_t unique : gone) {
        TakeBack(Dic_Npc_Obj.Get(unique));
        Dic_Npc_Obj.Remove(unique);
    }
    List<Ref<Character>> characters;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<Character> character = object.As<Character>();
            character && character->myType != CharacterType::YOU)
            characters.Add(character);
    for (const Ref<Character>& character : characters) RefleshCharacter(character);
}

// Does nothing for null or for a character without a mark, so it may be called twice, as when
// someone dies and then leaves.
void MiniMap::RemoveCharacter(const Ref<Character>& character) {
    const Ref<Object_On_MiniMap_Base> mark = character ? Dic_Npc_Obj.Get(character->unique) : nullptr;
    if (!mark) return;
    TakeBack(mark);
    Dic_Npc_Obj.Remove(character->unique);
}

int MiniMap::GetMyMapNum(int x, int y, int mapSize) {
    // Tiles beyond the edge count to the first or last inner map, so the result can be used as an
    // index.
    return std::clamp(GameMain::GetMapNumber(x, y, mapSize), 0, MapObject::InnerMaps - 1);
}

// --- How much it shows

static const List<int>& Ranges() {
    return TextDataHolder::GetTextData_Define().List_MiniMap_ShowAreaValue;
}
// The functions below that read a range depend on this check: with an empty list, ChosenPlace
// would clamp to an upper bound of -1.
static bool CanChooseRange() {
    return TextDataHolder::GetTextData_Define().Value("UseMiniMap_Scale") == "1" && !Ranges().Empty();
}
static int ChosenPlace() {
    const int chosen = Preferences().GetInt(MiniMap::ChosenRange, MiniMap::UsualRange());
    // The stored number may be beyond the present list, for instance 6 when the table has five
    // ranges; it then becomes 4.
    return std::clamp(chosen, 0, Ranges().Count() - 1);
}
int MiniMap::UsualRange() {
    // The middle one: place 2 of five ranges, and also place 2 of four.
    return Ranges().Count() / 2;
}

void MiniMap::Created() {
    ShowPart(_MiniMapScaleControlCon, CanChooseRange());
}
int MiniMap::ShownTiles() {
    return CanChooseRange() ? Ranges()[ChosenPlace()] : 0;
}
void MiniMap::UpdateScale() {
    if (const Ref<UICon_Minimap> panel = Object().GetComponentInChildren<UICon_Minimap>(true)) panel->ShowRange();
}
void MiniMap::ClickUpScale() {
    ChangeScale(-1); // the ranges begin with the shortest one
}
void MiniMap::ClickDownScale() {
    ChangeScale(1);
}
void MiniMap::ChangeScale(int steps) {
    if (!CanChooseRange()) return;
    // Stops at both ends: a step of -1 from place 0 stays at 0.
    Preferences().SetInt(ChosenRange, std::clamp(ChosenPlace() + steps, 0, Ranges().Count() - 1));
    UpdateScale();
}

void MiniMap::CountClick() {
    const List<Touch>& touches = Input::Presses();
    const Vector2 spot = touches.Empty() ? Input::MousePosition() : touches[0].Position;
    // Only exactly the same spot counts on; any other starts again at 1.
    equalClicks = spot == lastClick ? equalClicks + 1 : 1;
    lastClick = spot;
    // Equality, not "at least", so a long run on one spot is reported once, when it reaches the
    // limit.
    if (equalClicks == TextDataHolder::GetTextData_Define().Number("Macro_AutoClick"))
        Game().networkMain->ServerLog("Click Position duplicates",
                                      fmt::format("Pos - MiniMap Button, count - {}", equalClicks), LogKind::Error);
}

void MiniMap::Click_RegistHrfCurPosTP() {
    const Ref<PC> own = OwnCharacter();
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!own || !map) return;
    const auto link = std::make_shared<Chat_Hrf_Data_PCWarp>(own->GetName(), own->curtilexy, map->Index);
    UIManager& windows = *UIManager::instance;
    // A link that can't be shared ends in a toast. Otherwise it goes into the chat that is already
    // open, or the chat is opened with it.
    if (!link->CanBeShared())
        ToastWords("UI.MINIMAP.ERROR.MSG.1");
    else if (windows.CheckUIActive(enum_UICon::UICon_Chat))
        windows.Find<UICon_Chat>(enum_UICon::UICon_Chat)->RegistHrf(link);
    else
        windows.UIOpen_Chat_HrefLink(link);
}
