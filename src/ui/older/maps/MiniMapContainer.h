// The minimap of the older main screen. It follows the newer one, which knows the player's place and leads out of
// special maps.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class MapInfo;
class RectTransform;
class Text;

class MiniMapContainer : public Component {
public:
    void MiniMapUpdate(int PosX, int PosY); // the player stands there now
    void MapTypeCheck();                    // shows the way out of special maps and the time that is left there
    static bool WarpAbleCheck();
    bool ClickRideableCheck(); // each place asks for a tablet of some grade; tells why not
    void ResetPartyMemberPos();
    void ShowDanger(); // as on the newer one

    // --- Its buttons
    void ClickHide();
    void WorldMapOpen();
    void ClickTimeDungeonOut();
    void ClickSpcialMapOut();
    void DungeonTimeProcess();

    Ref<RectTransform> InnerContainer, Image_MiniMap;
    Ref<SceneObject> Button_Hide, DungeonUICon, SpcialMapOutUICon;
    Ref<Text> Text_MapName, Text_MapType, Text_RemainT;
    List<Ref<RectTransform>> Image_PartyMemberPoint; // by member number, from 1; each holds a label

    MiniMapContainer() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    void ShowPlace(const MapInfo& map);
    void MiniMapOnOff(bool open);

    float fScale = 1;
    int CurMapIndex = -1, CurMapNum = -1;
    bool bOpen = true, bOpen2 = true; // as it is, and as the player wants it
};
