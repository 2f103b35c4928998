// The minimap on the main screen: the picture of the surroundings moves below the player, who stays in the middle. It
// also knows the name and the dangers of the place, and it is what keeps the player's inner map up to date.
#pragma once

#include <optional>

#include "engine/Component.h"
#include "engine/Containers.h"
#include "map/GroupPicture.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Image;
class MapInfo;
class MiniMap_DirectNpcWarp;
class RectTransform;
class Text;
struct InnerMapInfo;
struct PartyMember;
enum class enum_MiniMapUse : int32_t;
enum class enum_PVP : int32_t;

class UICon_Minimap : public Component {
public:
    void MiniMapUpdate(int PosX, int PosY); // the own character stands there now
    static enum_PVP GroundHere();           // by place, tile and war
    static Color ColourOf(enum_PVP ground); // of its name
    void ShowDanger();                      // of the ground where the player stands
    void ShowRange();                       // as much of the surroundings as the player has chosen
    bool CheckMinimapUseable();             // the inner map has one
    bool ClickRideableCheck();              // the player has a tablet to ride with; says when not
    static bool WarpAbleCheck();            // the place lets the player open the world map

    // --- The party, as points with names
    void PartyMemberMove(uint32_t unique); // nothing unless that one is in the party
    void ResetPartyMemberPos();

    // --- Its buttons
    void WorldMapOpen();
    void ClickWarpVillage();
    void ClickNpcList(); // the people whom one can warp to
    void ClickTimeDungeonOut();
    void TimeDungeonOut();
    void ClickSpcialMapOut();

    Ref<RectTransform> InnerContainer, miniMapCon, Mask, Image_MiniMap;
    Ref<SceneObject> VillageWarpObj, MiniMap_ButtonCon, DungeonUICon, SpcialMapOutUICon, _Obj_ShowNpcListButton,
        _Obj_NpcList;
    Ref<Image> Img_MapNameDeco;
    Ref<Text> Text_MapName, Text_MapType;
    List<Ref<SceneObject>> Image_PartyMemberPoint; // by member number, from 1; each holds a label
    Ref<MiniMap_DirectNpcWarp> Template_NpcWarp;
    Ref<RectTransform> _Rect_NpcList;
    int villageIdx = 1; // the warp of the village button, by its table

    UICon_Minimap() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void EnterPlace(const MapInfo& map, int number); // an inner map
    void ShowPicture(const MapInfo& map, int group);
    void ShowWaysOut(const MapInfo& map);
    void ShowPlace(const MapInfo& map, const InnerMapInfo& place);
    void ShowWayHome(bool leadsHome);
    void TellOthers(const std::string& name, const InnerMapInfo& place); // whatever else goes with the place
    static void CheckEscapeButton(const InnerMapInfo& place);            // places of quests that can be given up
    void ShowNpcList(bool on);
    bool SetNpcList();
    void SetOpen(bool open);
    bool IsInSameGroup(const PartyMember& member);

    void PlacePicture();

    GroupPicture picture;
    Vector2 pictureSize;                  // that of the layout
    Int3 own;                             // the player's tile
    int CurMapIndex = -1, CurMapNum = -1; // the map that is shown, and the inner one
    std::optional<enum_PVP> shownDanger;
    bool bOpen = true;  // what SetOpen was told; it hides nothing, since the main screen does
    bool bOpen2 = true; // bOpen before the last place without one
    List<Ref<MiniMap_DirectNpcWarp>> List_NpcDirectWarpList;
    std::optional<ObjectPool_PoolAlbe<MiniMap_DirectNpcWarp>> Pool_NpcWarpList;
};
