// A page of the siege's window: the castle, and the clans that have declared war. The leader of the player's clan
// declares war here, withdraws the declaration, or sets the taxes of his castle.
#pragma once

#include "protocol/Forward.h"
#include "ui/castles/siege/Confirm_Declare.h"
#include "ui/castles/siege/Confirm_Defence.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ListItem_Declare_Siege;
class Text;
enum class DeclaerState : int32_t;
struct Declare_2914k;

class Control_Declare : public UICon {
public:
    void Request_SiegeInfo();
    void Receive_SiegeInfo(const CastleInfo_2914kM& castleInfo, int iCastleEnterType);
    // Called for each declaration that comes; the list is filled a moment after the last one.
    void Receive_SiegeInfo_Declare();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void OnClickDeclaer();
    void Clear();
    void TestVAL(); // for developers: lays the list out for iTestValue rows

    List<Ref<ListItem_Declare_Siege>> list_Daclare_Siege; // the castle: a single row, as the page is about one
    Ref<Text> Text_DeclareCnt, Text_Until, Text_SiegeStart_Time, Text_Declare, Text_LoadState, Text_WhyNot;
    Ref<::Confirm_Declare> confirm_Declare;
    Ref<::Confirm_DeclareCancel> confirm_DeclareCancel;
    Ref<::Confirm_Defence> confirm_Defence;
    Ref<Button> Btn_Declare;
    Ref<SceneObject> Filter, LoadStatePanel; // cover the list while it loads, and say why it is empty
    Ref<InfinitScroll> infinitScroll;
    int iTestValue = 0;

private:
    void Request_SiegeInfo_Declare();
    void DelayReceive();
    void SetList_Siege(const CastleInfo_2914kM& castle);
    void SetList_SiegeDeclare();
    void SiegeStart_Time(uint32_t remain);
    void SiegeTimeOff();
    void Declare_UIUpdate(int iCastleEnterType, bool bCastleWar_Ing);
    void ButtonUpdate();
    void SetButton(const char* text, const char* sprite, void (Control_Declare::*action)());
    void ShowLoadState(const char* key); // null hides the text
    bool IsClanListed() const;           // whether the player's clan is among those that have declared war
    bool bMasterCheck() const;           // whether the player can decide for his clan

    void SiegeDeclare();
    void SiegeDeclare_Cancel();
    void DefenceCastle_Percentage();

    List<std::shared_ptr<Declare_2914k>> declarations;
    int i32_SaveTradeTax = 0, i32_SaveRegionTax = 0, i32_SaveTraningTax = 0; // the present taxes
    CountDown untilSiege;
    DeclaerState told{}; // what the player's clan can do, in the words of the server
    void (Control_Declare::*pressed)() = &Control_Declare::SiegeDeclare; // what the button does
};
