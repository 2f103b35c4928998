// The window for castles: their owners, the clans that have declared war, and the armies of servers.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

#include <optional>

class Image;
class InfinitScroll;
class ListItem_CastleInfo;
class ListItem_CastleRanking;
class MercenaryCon;
class Text;
class UICon_WorldBangPa;
struct CastleBattleTime;
struct CastleInfoData;

// The pages of the castle window, UICon_Castle.
enum class enum_CastleTypeTab : int32_t { Server = 0, World = 1, Mercenary = 2 };

class UICon_Castle : public UICon {
public:
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // Called when the server has sent this: the castle, the clans that attack it, the armies, or the time from which an
    // army can be changed.
    void SettingCastleInfo();
    void SettingDeClareList();
    void SettingArmyList();
    void SetArmyChangeTime();
    // Asks how much the clan bids; iCurrentCount: how many declarations it can still buy.
    void ReceiveProclamation(int iCurrentCount);

    // --- Presses
    void ClickMainTab(int index);
    void ClickProclamation(); // does what the state of the siege allows now
    void ClickDeclarCancel();
    void ClickWorldBangPa(); // opens the contest between the clans of all servers

    List<Ref<SceneObject>> _MainTab, _MainTabSelect;
    List<Ref<Text>> _Text_MainTab;
    Ref<SceneObject> _OccupationWarCon;
    List<Ref<ListItem_CastleInfo>> _ListItem_Castles;
    Ref<ListItem_CastleRanking> _ListItem_MyMunpaRanking;
    Ref<InfinitScroll> _CastleRankingScroll;
    Ref<Text> _Text_NonList, _Text_CastleName, _Text_Day;
    Ref<Image> _Button_Proclamation, _Button_Cancel;
    Ref<Text> _Text_Proclamation, _Text_Cancel, _Text_ListName;
    List<Ref<Text>> _Text_Category;
    Ref<Text> _Text_ArmyChageTime;
    Ref<MercenaryCon> _MercenaryCon;
    Ref<UICon_WorldBangPa> _WorldBangPa;

    int _iCastleIndex = 0;
    bool _bMyDeclar = false; // the player's clan attacks
    enum_CastleTypeTab enum_Tab{};

private:
    struct Offer;
    // What the server has told of the castle on the page. Each castle has its own numbers for the steps of its siege.
    struct Siege {
        std::shared_ptr<CastleInfoData> Castle; // null until the server has sent it
        const CastleBattleTime* Times;          // the same
        std::optional<int> Rows; // how many attack it, clans or armies; empty until the server has sent them
        int Step;                // how far the siege is
        int Peace, Battle, Last; // three of the steps
        Offer (UICon_Castle::*Offered)() const;
    };
    Siege OnPage() const;                  // for the page of mercenaries the same as for that of this server
    void ShowPage(enum_CastleTypeTab tab); // shows its parts, but doesn't fill them
    void AskForCastle();
    void SetCountOfRows(); // sets the number of rows to what the server has sent so far
    void ShowState();      // shows the state of the siege, and what the player can do now
    void ShowStepAtHome();
    void ShowStepAtCapital();
    Offer OfferAtHome() const;
    Offer OfferAtStep() const; // what the siege between clans offers at this step
    Offer OfferAtCapital() const;
    void ShowOffer(const Offer& offer);
    void SetMasterBtn(); // shows the offer again to the leader of an army, since it changes with time
    void ShowList(bool on);
    void ShowBattleTime();
    void ArmyChangeTimeOff();
    // What a press on the button under the castle does, as the Offer says.
    void AskToDeclare();
    void AskForArmy(); // opens the settings of the army with the server's answer
    void ApplyToArmy();
    void WithdrawFromArmy();
    void SendEntry(); // enters the battle
    void AskMercenary(const char* question, int answer);

    CountDown battle, armyChange;
};
