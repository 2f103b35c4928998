// The minimap of the older main screen. It relies on the newer minimap, which knows the player's place and leads out of
// special maps.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class MapInfo;
class RectTransform;
class Text;

class MiniMapContainer : public Component {
public:
    void MiniMapUpdate(int PosX, int PosY); // the tile on which the player stands now
    void MapTypeCheck();                    // in special maps, shows the way out and the time that is left
    static bool WarpAbleCheck();
    bool ClickRideableCheck(); // whether the worn tablet is good enough to ride here; a toast tells why not
    void ResetPartyMemberPos();
    void ShowDanger(); // how dangerous the place is, as on the newer minimap

    // --- Its buttons
    void ClickHide();
    void WorldMapOpen();
    void ClickTimeDungeonOut();
    void ClickSpcialMapOut();
    void DungeonTimeProcess();

    Ref<RectTransform> InnerContainer, Image_MiniMap;
    Ref<SceneObject> Button_Hide, DungeonUICon, SpcialMapOutUICon;
    Ref<Text> Text_MapName, Text_MapType, Text_RemainT;
    // by member number, beginning with member 1; each mark holds a label
    List<Ref<RectTransform>> Image_PartyMemberPoint;

    MiniMapContainer() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    void ShowPlace(const MapInfo& map);
    void GetOffWhereRidingIsForbidden();
    void MiniMapOnOff(bool in); // moves the minimap into the screen, or out of it

    float fScale = 1;
    int CurMapIndex = -1, CurMapNum = -1;
    bool bOpen2 = true; // the player wants the minimap on the screen; some places still have none
};
