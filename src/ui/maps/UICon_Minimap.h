// The minimap on the main screen. The player stays in its middle, and the picture of the surroundings moves below him.
// The minimap also shows the name and the dangers of the place.
#pragma once

#include <optional>

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "map/GroupPicture.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Image;
class MapInfo;
class MiniMap_DirectNpcWarp;
class RectTransform;
class Text;
struct InnerMapInfo;
enum class enum_PVP : int32_t;

class UICon_Minimap : public Component {
public:
    void MiniMapUpdate(int PosX, int PosY); // called when the own character has moved to that tile
    // The kind of ground where the player stands; it depends on the map, the tile and wars.
    static enum_PVP GroundHere();
    static std::string NameOf(enum_PVP ground);
    static Color ColourOf(enum_PVP ground); // the colour of that name
    void ShowDanger();                      // shows the kind of ground where the player stands
    void ShowRange();                       // shows as much of the surroundings as the player has chosen
    bool CheckMinimapUseable();             // true if this inner map has a minimap
    bool ClickRideableCheck();              // whether the player can ride (WhyNotRide); if not, a message says why
    static bool WarpAbleCheck();            // whether the rules of this inner map open the world map

    static Handlers<> DangerChanged; // news: the player stands on another kind of ground

    // --- The party members, shown as points with names
    void PartyMemberMove(uint32_t unique); // does nothing if that player isn't in the party
    void ResetPartyMemberPos();

    // --- Its buttons
    void WorldMapOpen();        // during a siege, its own map opens instead
    void ClickWarpVillage();    // asks whether to pay for the way to the village
    void ClickNpcList();        // opens or closes the list of NPCs to which the player can warp
    void ClickTimeDungeonOut(); // asks whether to leave the dungeon
    void TimeDungeonOut();      // leaves it, unless the player has attacked others just now
    void ClickSpcialMapOut();   // asks the same on maps of an alliance; there are none yet, so the answer does nothing

    Ref<RectTransform> InnerContainer, miniMapCon, Mask, Image_MiniMap;
    Ref<SceneObject> VillageWarpObj, MiniMap_ButtonCon, DungeonUICon, SpcialMapOutUICon, _Obj_ShowNpcListButton,
        _Obj_NpcList;
    Ref<Image> Img_MapNameDeco;
    Ref<Text> Text_MapName, Text_MapType;
    List<Ref<RectTransform>> Image_PartyMemberPoint; // the marks of all maps (MarkMap)
    Ref<MiniMap_DirectNpcWarp> Template_NpcWarp;
    Ref<RectTransform> _Rect_NpcList;
    int villageIdx = 1; // index in the warp table of the village: the last choice in VillageQuickWarp

    UICon_Minimap() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void EnterPlace(const MapInfo& map, int number); // called when the player comes to another inner map
    void ShowPicture(const MapInfo& map, int group);
    void ShowWaysOut(const MapInfo& map);
    void ShowPlace(const MapInfo& map, const InnerMapInfo& place);
    void ShowWayHome(bool leadsHome);
    // Shows the button for leaving places of quests that can be given up.
    static void CheckEscapeButton(const InnerMapInfo& place);
    void ShowNpcList(bool on);
    bool SetNpcList();
    bool IsOnPicture(const Int3& tile); // of the player's map

    void PlacePicture();

    GroupPicture picture;
    Vector2 pictureSize;                  // the size in the layout
    Int3 own;                             // the tile of the player
    int CurMapIndex = -1, CurMapNum = -1; // the map and the inner map that are shown
    std::optional<enum_PVP> shownDanger;
    List<Ref<MiniMap_DirectNpcWarp>> List_NpcDirectWarpList;
    std::optional<ObjectPool_PoolAlbe<MiniMap_DirectNpcWarp>> Pool_NpcWarpList;
};
