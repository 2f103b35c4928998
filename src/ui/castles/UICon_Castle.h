// The castles: who holds them, who has declared to attack, and the armies that servers raise.
#pragma once

#include "protocol/enums/Castles.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ListItem_CastleInfo;
class ListItem_CastleRanking;
class MercenaryCon;
class Text;
class UICon_WorldBangPa;
struct CastleInfoData;

class UICon_Castle : public UICon {
public:
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // After the server has told: the castle, who attacks it, the armies, when their settings can change.
    void SettingCastleInfo();
    void SettingDeClareList();
    void SettingArmyList();
    void SetArmyChangeTime();
    void ReceiveProclamation(int iCurrentCount); // asks what the player's clan offers: so many more can be had

    // --- Presses
    void ClickMainTab(int index);
    void ClickProclamation(); // whatever the siege allows now
    void ClickDeclarCancel();
    void ClickWorldBangPa(); // the contest of the clans of all servers

    List<Ref<SceneObject>> _MainTab, _MainTabSelect;
    List<Ref<Text>> _Text_MainTab;
    Ref<SceneObject> _OccupationWarCon;
    List<Ref<ListItem_CastleInfo>> _ListItem_Castles;
    Ref<ListItem_CastleRanking> _ListItem_MyMunpaRanking;
    Ref<InfinitScroll> _CastleRankingScroll;
    Ref<Text> _Text_NonList, _Text_CastleName, _Text_Day, Text_WhyNot;
    Ref<Image> _Button_Proclamation, _Button_Cancel;
    Ref<Text> _Text_Proclamation, _Text_Cancel, _Text_ListName;
    List<Ref<Text>> _Text_Category;
    Ref<Text> _Text_ArmyChageTime;
    Ref<MercenaryCon> _MercenaryCon;
    Ref<UICon_WorldBangPa> _WorldBangPa;

    int _iCastleIndex = 0;
    bool _bMyDeclar = false; // the own clan attacks
    enum_CastleTypeTab enum_Tab{};

private:
    struct Offer;
    void FillPage(bool isAnother); // than the one that was shown
    void AskForCastle();
    void SetCountOfRows(); // to what is known
    void ShowState();      // and what the player can do about it
    void ShowStepOfServer();
    void ShowStepOfServers();
    Offer OfferOfServer() const;
    Offer OfferOfServers() const;
    void ShowOffer(const Offer& offer);
    void SetMasterBtn();
    void ShowList(bool on);
    void ShowBattleTime();
    void ArmyChangeTimeOff();
    void ActInWarOfServers();
    void ActInWarOfClans();
    void TakePartInArmy();
    void AskMercenary(const char* question, int answer);
    void SendEntry();

    std::shared_ptr<CastleInfoData> shown; // a copy: the server may tell of the other castle
    CountDown battle, armyChange;
    bool _bOpen = true; // the first page of each opening shows what is known, without asking
};
