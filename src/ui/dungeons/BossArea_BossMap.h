// The map of a boss area: its bosses, the player and his party, the starting point, and the button that leads there.
// The server sends the state of the bosses and of the player's ticket.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class BossAreaCon_BossData;
class BossArea_BossIcon;
class Image;
class RectTransform;
class Text;
class TextData_BossArea;
struct str_BossAreaeStartPointData;

class BossArea_BossMap : public Component {
public:
    void Open();
    void Close();
    void ClickMapGroup(); // asks for the only group of bosses that exists so far, and shows it

    // --- News from the server. What concerns the ticket and the way there is in BossArea_BossMap_Way.cpp.
    void UISet_MyTiketState();                     // the time at which the player may enter is known
    void UIUpdate_LocalBoss(int group, int local); // one place of the area has a new state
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
    void BuyTicketTalk(); // asks whether to buy a ticket

    // --- The client's own test, without a server (GameOption::_b_BossArea_ClientTest, which developers switch on)
    void TicketStateTest();
    void RandomBossData();
    void NextBossTest(int local); // the next boss of that place appears

    Ref<Image> _Image_WorldMap, _Image_WarpButton;
    Ref<Image> _Image_WarpButton_Block; // blocks nothing: a golden picture on the button while a ticket can be bought
    Ref<SceneObject> _Obj_WarpButton, _Loading_BossData;
    Ref<Text> _Text_WarpButton, _Text_WarpButton_Help;
    Ref<RectTransform> _Rect_Area_Town, _Rect_MyPc_Heart;
    List<Ref<RectTransform>> _Rect_Party_Heart; // the marks of all maps (MarkMap)
    List<Ref<BossArea_BossIcon>> _BossArea_BossIcon;
    List<Ref<Image>> _Image_ZomeBtn; // one for each zoom level, from 1
    Ref<BossAreaCon_BossData> _bossAreaCon_BossData;

    int _i32LocalGroup = NoGroup, _i32_CurScaleLevel = 1;
    // The scales at the lowest and at the highest zoom level.
    float _i32_BossIconMinScale = 1, _i32_BossIconMaxScale = 1, _i32_UserIconMinScale = 1, _i32_UserIconMaxScale = 1,
          _i32_MinScale = 1, _i32_MaxScale = 3;
    // Settings of the client's own test. Times are in milliseconds.
    bool _bTestTicket = true;
    int _i32TestWait = 0;               // the time until the player may enter
    int _bUseFixedRandom_RegenTime = 0; // the time until dead bosses come back; 0: random

    BossArea_BossMap() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    static constexpr int NoGroup = -1;
    static TextData_BossArea& Areas();

    void AnswerRequests(); // in place of the server, for the client's own test
    void RegisterIcons();
    void AskForBosses(int group);
    void BringNextBoss(int local); // its time has come
    void Select_MapGroupIndex(int group);
    void DrawBoss(BossArea_BossIcon& icon);
    void RenewBossData(); // updates the details of the chosen boss
    void ShowBossData(int local);
    const str_BossAreaeStartPointData* StartPoint() const;
    std::optional<Vector2> PlaceOf(const Int3& tile); // the tile's place on the map's picture; empty without a map
    void Place(const Ref<RectTransform>& mark, const Int3& tile);
    // What the button is for. A player who has a ticket may still have to wait before he goes in.
    enum class Way { Out, In, Ticket };
    static Way OfferedWay();
    Routine Ie_TextSet_FuntionButton(uint32_t end); // end: of the time for which the player waits
    void SetZoomReset(int level);
    struct Scales {
        float Map, People, Bosses;
    };
    Routine Zoom(Scales target);

    Dictionary<int, Ref<BossArea_BossIcon>> _dic_LocalArea_BossIcon;
    RunningRoutine _Ie_SetWarpButtonText, _Ie_ZoomProcess;
};
