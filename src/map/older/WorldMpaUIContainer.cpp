/*
 * Shows either the overview of the regions or the picture of one region, with marks for the player
 * and the party. Clicks set MapType_ and OpenMapIndex and then call SetMap, which switches the
 * view and, for a region, has OpenLocalMap lay it out from the start. The marks are shared by all
 * region pictures and become children of the shown one. ShowWhole changes parents, scales and
 * scrolling on top of that layout, so OpenLocalMap undoes each of these before it places anything.
 */
#include "map/older/WorldMpaUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/Social.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/older/MiniMapContainer.h"
#include "map/worldmap/WarpListItem.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/older/OlderWindows.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(WorldMpaUIContainer, Component,
    FIELDS(WorldMapContainer, LocalMapContainer, TitleContainer, Image_MyPoint, Button_Castle, Button_2001, Button_5001,
        Checkmark, WarpListItem_, Image_PartyMemberPoint, Text_ShortcutName, Text_CostCoin, LocalContainer,
        MapScrollRect, Button_Warp, Image_Cost, Button_Zoom),
    ACTIONS(Close, ClickTab, ClickLocalIcon, ClickGoVillige, ClickZoom, ClickFavoritesList))
// clang-format on

namespace {
constexpr int Village = 1001, Capital = 1003;
// Size of an uncut picture. An inner map is a diamond of 512 by 256 in it, and four columns plus
// four rows in half steps make 8 * 256 by 8 * 128.
constexpr float Width = 2048, Height = 1024;

void ShowSprite(const Ref<Image>& image, const std::string& name, AtlasType atlas = AtlasType::SprietAtlas) {
    if (image) image->SetSprite(UIManager::instance->GetSprite(name, atlas));
}
// Tiles lie on the picture with the first one at the bottom, x to the right and y to the left.
void TellNotReady() {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn, [](auto&&...) {}, GameMain::GetTranslationFile("SYSTEM.ERROR.Ready"), "", "");
}
} // namespace

// --- Opening, and the two views

void WorldMpaUIContainer::Open() {
    // The view from last time is kept on a castle map. Elsewhere the overview can't be reached, so
    // the region view is forced before SetMap reads MapType_.
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    ShowPart(Button_2001, defines.Has("bJinAgSanMapOpen"));
    ShowPart(Button_5001, defines.Has("bIzuharaMapOpen"));
    LendTopBar(TitleContainer);
    if (!IsOnCastleMap()) {
        ShowPart(Button_Castle, false);
        MapType_ = MapType::Local;
    } else if (defines.Has("bCastleSystemOpen")) {
        ShowPart(Button_Castle, true);
    }
    // The region view keeps a number that was set before opening; 0 is replaced by the player's
    // map in OpenLocalMap.
    if (MapType_ == MapType::World) OpenMapIndex = 0;
    SetMap();
}
// Going back to 0 makes the next opening start at the player's map, and makes PartyMemberMove hide
// marks while the window is closed.
void WorldMpaUIContainer::Close() {
    OpenMapIndex = 0;
    LendTopBar(nullptr);
    CallUIAllOff();
}
// Leaves OpenMapIndex and the lent top bar alone; Close deals with them first.
void WorldMpaUIContainer::CallUIAllOff() {
    Object().SetActive(false);
}

void WorldMpaUIContainer::SetMap() {
    const bool isLocal = MapType_ == MapType::Local;
    for (int i = 0; i < Checkmark.Count(); ++i) ShowPart(Checkmark[i], i == ToInt(MapType_));
    ShowPart(WorldMapContainer, !isLocal);
    ShowPart(LocalMapContainer, isLocal);
    ShowPart(Button_Zoom, isLocal);
    if (isLocal) OpenLocalMap();
}
void WorldMpaUIContainer::ClickTab(int tab) {
    // A click on the open tab must not throw away the region that is being looked at.
    if (tab == ToInt(MapType_)) return;
    MapType_ = static_cast<MapType>(tab);
    OpenMapIndex = MapType_ == MapType::Local && IsOnCastleMap() ? Capital : 0;
    SetMap();
}
void WorldMpaUIContainer::ClickLocalIcon(int mapIndex) {
    // Checked before anything changes, so a region without data leaves the current view as it was.
    if (!Game().mapManage->GetMapInfo(mapIndex)) return TellNotReady();
    MapType_ = MapType::Local;
    OpenMapIndex = mapIndex;
    SetMap();
}
void WorldMpaUIContainer::ClickGoVillige(int mapIndex) {
    // Any other number keeps OpenMapIndex, which is 0 after the overview and so leads to the
    // player's map.
    if (mapIndex == Village || mapIndex == Capital) OpenMapIndex = mapIndex;
    MapType_ = MapType::Local;
    SetMap();
}
void WorldMpaUIContainer::ClickFavoritesList() {
    TellNotReady();
}

// --- The map of a region

Ref<SceneObject> WorldMpaUIContainer::PictureOf(int mapIndex) {
    // Pictures are made at the first visit and kept by region number, so a second visit loads
    // nothing. Region 1001 gets the sprite Mini_Map_1001.
    Ref<SceneObject>& picture = dic_LocalMap.Ensure(mapIndex);
    if (!picture) {
        picture = &RectTransform::Create(fmt::format("LocalMap_{:04}", mapIndex), &LocalContainer->Object())->Object();
        ShowSprite(picture->AddComponent<Image>(), fmt::format("Mini_Map_{:04}", mapIndex), AtlasType::MapAtlas);
    }
    return picture;
}

// Builds the zoomed-in layout in full every time, even when the whole map is wanted, because
// ShowWhole only adjusts a finished layout.
void WorldMpaUIContainer::OpenLocalMap() {
    if (OpenMapIndex == 0) OpenMapIndex = Game().MyMapIndex;
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(OpenMapIndex);
    if (!map || !LocalContainer) return;
    // Several pictures may exist by now, and only one may be seen.
    for (const auto& [index, picture] : dic_LocalMap) ShowPart(picture, false);
    shown = PictureOf(OpenMapIndex);
    shown->SetActive(true);
    // ShowWhole may have moved this picture out of the container and squeezed it, so parent and
    // scale are both set again.
    shown->SetParent(&LocalContainer->Object(), Keep::Local);
    shown->SetLocalScale(Vector3::One);
    // Marks are placed in the picture's coordinates, so they must be its children before positions
    // are written. Their scale may still be 4 from ShowWhole.
    ForMarks([this](SceneObject& mark) {
        mark.SetParent(shown, Keep::Local);
        mark.SetLocalScale(Vector3::One);
    });
    ResetPartyMemberPos();
    WriteText(Text_ShortcutName, "");

    // The picture shows sixteen inner maps; whole rows of them may be left out at each side.
    Array<int, 4> cut;
    if (map->MarginInfo.Has(map->MainGroupNum)) cut = map->MarginInfo[map->MainGroupNum].MapShape;
    // Each step in cut takes 256 from the width or 128 from the height. With cut {1, 0, 0, 1} the
    // container is 1792 by 896, and the picture, still in full size, moves by 128 and -64 so that
    // the right part lies inside.
    const Vector2 size(Width - 256 * static_cast<float>(cut[1] + cut[3]),
                       Height - 128 * static_cast<float>(cut[0] + cut[2]));
    shown->Rectangle()->SetSize({Width, Height});
    shown->Rectangle()->SetAnchoredPosition(
        {static_cast<float>(cut[0] - cut[2]) * 128, static_cast<float>(cut[1] - cut[3]) * 64});
    LocalContainer->SetSize(size);
    ShowNameAndCost(*map);

    // The player's inner map comes to the middle, as far as the picture reaches.
    const float across = 512 * LocalContainer->Object().LocalScale().X, up = across / 2;
    // At scale 1 on a screen 1080 high, up is 256 and blank is (1080 - 150 - 256) / 2 = 337, the
    // room above and below one inner map.
    const float rows = size.Y / 256, blank = (Input::ScreenSize().Y - 150 - up) / 2;
    // Number 6 is column 2, row 1. Uncut, with the numbers above, x is 256 and y is 337 - 128 * 3
    // = -47.
    const int column = Game().MyMapNum % 4, row = Game().MyMapNum / 4;
    const float x = across / 2 * static_cast<float>(column - row) + across * static_cast<float>(cut[1] - cut[3]) / 4;
    const float y = up * static_cast<float>(cut[0]) / 2 + blank - up / 2 * static_cast<float>(column + row);
    // Here y may lie between 2 * 337 - 3 * 256 = -94 and 0. For a picture too low to scroll the
    // lower limit exceeds 0, and the outer min then gives 0.
    LocalContainer->SetAnchoredPosition({x, std::min(0.f, std::max(2 * blank - (rows - 1) * up, y))});
    if (MapScrollRect) MapScrollRect->SetEnabled(true);
    ShowSprite(Button_Zoom, "Icon_Worldmap_Minus");
    // Must come last, as it overrides the parent, scale, position and button picture set above.
    if (!bZoom) ShowWhole();
}

void WorldMpaUIContainer::ShowNameAndCost(const MapInfo& map) {
    ShowSprite(Image_Cost, "Goods_00");
    ShowSprite(Button_Warp, "Button_04");
    WriteText(Text_CostCoin, "0");
    // Only the first entry is used, for the region's name; the rest are hidden.
    for (int i = 0; i < WarpListItem_.Count(); ++i) ShowPart(WarpListItem_[i], i == 0);
    if (!WarpListItem_.Empty()) {
        WriteText(WarpListItem_[0]->Text_Name, map.GetWorldMapName());
        ShowSprite(WarpListItem_[0]->Image_Icon, "Icon_Area");
    }
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // Also brings the mark back after ClickShortcutIcon has put it on an icon.
    ShowPart(Image_MyPoint, own != nullptr);
    if (own && Image_MyPoint)
        Image_MyPoint->Rectangle()->SetAnchoredPosition(OlderMapPlace(own->finaltilexy.X, own->finaltilexy.Y));
}

// Zooming in again starts from the middle on the player's inner map, as the layout is rebuilt and
// no scroll position is kept.
void WorldMpaUIContainer::ClickZoom() {
    bZoom = !bZoom;
    OpenLocalMap();
}
void WorldMpaUIContainer::ShowWhole() {
    const Vector2 screen = Input::ScreenSize();
    ShowSprite(Button_Zoom, "Icon_Worldmap_Plus");
    if (!MapScrollRect || !shown) return;
    MapScrollRect->SetEnabled(false);
    // Outside the container, the picture no longer follows its size and scroll position.
    shown->SetParent(&MapScrollRect->Object(), Keep::Local);
    shown->SetAsLastSibling();
    // The width becomes 2048 * 0.693359375 = 1420. The height is what a screen scaled to a width
    // of 1920 has left after 250: for 1920 by 1080 that is 830, a scale of about 0.81.
    shown->SetLocalScale({0.693359375f, (screen.Y * 1920 / screen.X - 250) / Height, 1});
    shown->Rectangle()->SetAnchoredPosition({});
    // The marks shrink with the picture, so they are enlarged to stay visible, to about 2.8 times
    // their width and 3.2 times their height.
    ForMarks([](SceneObject& mark) { mark.SetLocalScale({4, 4, 4}); });
}

// --- Marks

void WorldMpaUIContainer::ForMarks(const std::function<void(SceneObject& mark)>& call) {
    if (Image_MyPoint) call(*Image_MyPoint);
    for (const Ref<RectTransform>& mark : Image_PartyMemberPoint) call(mark->Object());
}
void WorldMpaUIContainer::ResetPartyMemberPos() {
    // Hiding all first removes the marks of members who have left, since the loop only reaches
    // those still in the party.
    for (const Ref<RectTransform>& mark : Image_PartyMemberPoint) ShowPart(mark, false);
    if (MapType_ == MapType::Local)
        for (uint32_t unique : Game().dicPartyMember.Keys()) PartyMemberMove(unique);
}
void WorldMpaUIContainer::PartyMemberMove(uint32_t unique) {
    const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
    // The player has a separate mark. Member numbers start at 1 and the list at 0, so a number
    // without a mark is ignored.
    if (!member || unique == Game().PlayData_->_CharUnique || !Image_PartyMemberPoint.Has(member->MemberNum - 1))
        return;
    const Ref<RectTransform>& mark = Image_PartyMemberPoint[member->MemberNum - 1];
    // The test for 0 keeps a member whose map is 0 from matching a window that has no region open.
    const bool isHere = MapType_ == MapType::Local && OpenMapIndex != 0 && member->MapID == OpenMapIndex;
    ShowPart(mark, isHere);
    if (!isHere) return;
    WriteText(mark->Object().GetComponentInChildren<Text>(true), PlayerText(member->name));
    mark->SetAnchoredPosition(OlderMapPlace(member->PosX, member->PosY));
}
void WorldMpaUIContainer::ClickShortcutIcon(const std::string& name, const Ref<SceneObject>& icon) {
    WriteText(Text_ShortcutName, name);
    if (!Image_MyPoint) return;
    // The mark stays with the icon until OpenLocalMap takes it back into a region's picture.
    Image_MyPoint->SetParent(icon, Keep::Local);
    Image_MyPoint->Rectangle()->SetAnchoredPosition({0, 22});
    Image_MyPoint->SetActive(true);
}
