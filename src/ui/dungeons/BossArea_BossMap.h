// The map of a boss area: its bosses, the player with the party, where one starts, and the button that leads there.
// The server tells how the bosses stand and whether the player has a ticket; the map asks and draws what comes.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class BossAreaCon_BossData;
class BossArea_BossIcon;
class Image;
class RectTransform;
class Text;
struct str_BossAreaeStartPointData;

class BossArea_BossMap : public Component {
public:
    void Open();
    void Close();
    void ClickMapGroup(); // there is one group so far: it is asked for and shown, whatever the tab

    // --- News
    void UISet_MyTiketState();                     // when the player may enter
    void UIUpdate_LocalBoss(int group, int local); // of one area
    void UI_BossDataUpdate();
    void SetPositionMyPCPos();
    void ResetPartyMemberPos();
    void SetPositionPartyMember(uint32_t unique);

    // --- Buttons
    void OnClick_Warp();
    void OnClick_ZoomIn() { SetZoomReset(_i32_CurScaleLevel + 1); }
    void OnClickZoomOut() { SetZoomReset(_i32_CurScaleLevel - 1); }
    void OnClickStartPoint();
    void OnClickTutorial();
    void BuyTicketTalk(); // asks whether to buy one

    // --- The client's own test
    void TicketStateTest();
    void RandomBossData();

    Ref<Image> _Image_WorldMap, _Image_WarpButton, _Image_WarpButton_Block;
    Ref<SceneObject> _Obj_WarpButton, _Loading_BossData;
    Ref<Text> _Text_WarpButton, _Text_WarpButton_Help;
    Ref<RectTransform> _Rect_Area_Town, _Rect_MyPc_Heart;
    List<Ref<RectTransform>> _Rect_Party_Heart; // by the members' numbers, from 1
    List<Ref<BossArea_BossIcon>> _BossArea_BossIcon;
    List<Ref<Image>> _Image_ZomeBtn; // by zoom level, from 1
    Ref<BossAreaCon_BossData> _bossAreaCon_BossData;

    int _i32LocalGroup = NoGroup, _i32_CurScaleLevel = 1;
    // Scales at the lowest and the highest zoom level.
    float _i32_BossIconMinScale = 1, _i32_BossIconMaxScale = 1, _i32_UserIconMinScale = 1, _i32_UserIconMaxScale = 1,
          _i32_MinScale = 1, _i32_MaxScale = 3;
    // What the client's own test invents; times in milliseconds.
    bool _bTestTicket = true;
    int _i32TestWait = 0;               // until the player may enter
    int _bUseFixedRandom_RegenTime = 0; // of all dead bosses; 0 random

    BossArea_BossMap() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    static constexpr int NoGroup = -1;

    void RegisterIcons();
    void AskForBosses(int group);
    void Select_MapGroupIndex(int group);
    void DrawBoss(BossArea_BossIcon& icon);
    void RenewBossData(); // of the boss whose panel is open
    void ShowBossData(int local);
    const str_BossAreaeStartPointData* StartPoint() const;
    std::optional<Vector2> PlaceOf(const Int3& tile); // on the picture; none without a map
    void Place(const Ref<RectTransform>& mark, const Int3& tile);
    Routine Ie_TextSet_FuntionButton(uint32_t end);
    void SetZoomReset(int level);
    struct Scales {
        float Map, People, Bosses;
    };
    Routine Zoom(Scales target);

    Dictionary<int, Ref<BossArea_BossIcon>> _dic_LocalArea_BossIcon;
    RunningRoutine _Ie_SetWarpButtonText, _Ie_ZoomProcess;
};
