// The minimap of the older main screen. Its picture shows a whole map, with 128 tiles to an inner map.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class MapInfo;
class RectTransform;
class Text;

// Where the older maps show a tile.
Vector2 OlderMapPlace(int x, int y);

class MiniMapContainer : public Component {
public:
    void MiniMapUpdate(int PosX, int PosY, bool bQuestWarp);
    void MapTypeCheck(); // shows the way out of special maps and counts the time that is left there
    bool WarpAbleCheck(bool bMainQuest);
    bool ClickRideableCheck(); // tells why not

    void ResetPartyMemberPos();
    void PartyMemberMove(uint32_t unique);

    // --- Its buttons
    void ClickHide();
    void Tutorial(); // opens it
    void WorldMapOpen();
    void ClickTimeDungeonOut();
    void ClickSpcialMapOut();
    void TimeDungeonOut();
    void TimeDungeonOutResult(); // the player is out
    void DungeonTimeProcess();

    Ref<RectTransform> InnerContainer, Image_MiniMap;
    Ref<SceneObject> Button_Hide, DungeonUICon, SpcialMapOutUICon;
    Ref<Text> Text_MapName, Text_MapType, Text_RemainT;
    List<Ref<SceneObject>> Image_PartyMemberPoint; // by member number, from 1; each holds a label

    MiniMapContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ShowMap(const MapInfo& map);
    void ShowPlace(const MapInfo& map, int number, bool bQuestWarp);
    void MiniMapOnOff(bool open);
    void TimeOff();
    bool CanRide() const;
    void TellCantRide() const;

    float fScale = 1;
    int CurMapIndex = -1, CurMapNum = -1;
    bool bOpen = true, bOpen2 = true; // the second is the player's choice where there is no minimap
};
