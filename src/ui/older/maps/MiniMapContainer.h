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
    // PosX, PosY: the tile on which the player stands now. Where he has just come to a place that his mount may not
    // enter, this also lets him get off; while he uses the newer screen, that is left to the server.
    void MiniMapUpdate(int PosX, int PosY);
    void MapTypeCheck();         // shows the way out of places that have one, and the time that is left there
    static bool WarpAbleCheck(); // whether the world map can be opened here
    bool ClickRideableCheck();   // whether the player can ride here (WhyNotRide); a toast tells why not
    void ResetPartyMemberPos();  // moves the marks of the party
    void ShowDanger();           // how dangerous the place is, as on the newer minimap

    bool IsOpen() const { return bOpen; } // false while the player has slid it out of the screen

    // --- Its buttons
    void ClickHide(); // slides the minimap out of the screen, or in again
    void WorldMapOpen();
    void ClickTimeDungeonOut();
    void ClickSpcialMapOut();
    void DungeonTimeProcess(); // each second in a timed dungeon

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
    void ShowTimeBox(bool on);  // the time that is left, beside the way out
    void MiniMapOnOff(bool in); // moves the minimap into the screen, or out of it

    float fScale = 1;                     // of the map's picture, as the layout has it
    int CurMapIndex = -1, CurMapNum = -1; // the map and the inner map that are shown; -1: none yet
    bool bOpen = true;                    // whether it is on the screen
};
