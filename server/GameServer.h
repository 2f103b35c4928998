// The game server: takes connections, leads each client from sign-in into the world and answers its requests.
#pragma once

#include "net/Crypt.h"
#include "protocol/Forward.h"
#include "server/Accounts.h"
#include "server/Faults.h"
#include "server/Field.h"

#include <span>

struct FriendInfo;
namespace asio {
class io_context;
}

namespace Server {

struct Clan;
class Market;

// An entry of the server list. Those who play on different ones don't meet.
struct Channel {
    int Index = 0;
    const char *World = "", *Name = "";
    int State = 0; // 0 normal, 1 busy, 2 full, 3 maintenance
    bool IsNew = false;
};

class GameServer {
public:
    // Port 0 takes a free one. The world begins at the date, or at the present one with 0. `tell` gets the lines of its
    // log.
    GameServer(asio::io_context& context, const World& world, Accounts& accounts, const Faults& faults,
               const List<int>& key, const std::set<std::string>& operators, int port, int date,
               std::function<void(const std::string&)> tell);

    ~GameServer();

    int Port() const;
    // Lets time pass in the world; the only time that the server knows.
    void Step(int milliseconds);
    static constexpr int StepMs = 50;
    void CloseAll(); // connections; the server goes on
    // Connections count anew for the faults that count.
    void FaultsHaveChanged();

    // --- For sessions
    static size_t RequestSize(uint16_t id); // 0 for an id that clients don't send
    const Crypt& Scrambler() const { return crypt; }
    const Faults& Wrong() const { return faults; }
    void Take(Session& session, const SIOCPPacket& request);
    void Ended(Session& session);
    template <typename... Args>
    void Say(std::string_view text, const Args&... args) const {
        tell(fmt::vformat(text, fmt::make_format_args(args...)));
    }

    // --- For features that have a file of their own; see Feature.h
    // What to do with a request, and how far a client must have come for it.
    struct Handler {
        Stage Least;
        void (*Run)(GameServer&, Session&, const SIOCPPacket&);
    };
    static std::map<uint16_t, Handler>& Features();
    static List<void (*)(GameServer&, Session&)>& Greetings(); // for whoever comes into a map
    static List<void (*)(GameServer&, Session&)>& Seconds();   // for whoever plays, one after the other
    static List<void (*)(Hero&, const World&, SP_MyCharacterInfo_New&)>& OwnParts();
    uint32_t Clock() const;                                  // seconds since 1970, in the world's time
    void HandOver(Session& session, int kind, int count);    // items, to the server
    bool Spend(Session& session, int item, int count);       // the same; false when there are too few
    bool HasBought(const Session& session, int goods) const; // in the cash shop
    int DrawFrom(int group);                                 // of the client's table of draws
    Session* SessionOf(uint32_t hero) const;                 // null while it isn't in the game
    void Refuse(Session& session, int code);
    Field& FieldOf(const Session& session);
    void LoadMap(Session& session, int map, Spot at); // brings it there
    void GiveGem(Hero& hero, int kind);
    void ListGems(Session& session, const CP_GEM_LIST& request);
    void ListEmblems(Session& session, const CP_EMBLEM_LIST& request);

    // --- Places that are entered for a while (Places.h)
    int ReasonNotToEnter(const Session& session, const DungeonKind* place) const; // SUCCESS when it can be entered
    void EnterPlace(Session& session, const DungeonKind& place);                  // for its price
    void MoveInPlace(Session& session, Spot to);
    void LeavePlace(Session& session);
    void EndVisitIn(Hero& hero, int seconds) const;
    int SecondsLeft(const Hero& hero) const; // of its visit

    const World& world;
    Accounts& accounts;
    Chance chance;

    std::shared_ptr<Clan> ClanOf(uint32_t unique) const;

private:
    static const std::map<uint16_t, Handler>& Handlers();
    template <auto Method>
    struct Request;

    void Accept();

    // --- Sign-in
    void Ping(Session& session, const CP_Ping& request);
    void Login(Session& session, const CP_Login& request);
    void CharToken(Session& session, const CP_CharToken& request);
    void KillDuplicate(Session& session, const CP_DuplicateKill& request);
    void ServerList(Session& session, const CP_Get_ServerList& request);
    void LeaveQueue(Session& session, const CP_LOGIN_READY_QUEUE& request);
    void SendServerList(Session& session);
    static bool IsServer(int number); // of the list
    void ChooseServer(Session& session, const CP_ChannelSelect& request);
    void TellQueue(Session& session);
    void StepQueue();
    Session* OtherOf(const Session& session, const std::string& account) const;
    void Expel(Session& session);

    // --- Characters
    void SendCharacters(Session& session);
    void AskCreatable(Session& session, const CP_CHARACTER_MAKEABLE& request);
    void CreateCharacter(Session& session, const CP_CharCreate& request);
    void ChooseCharacter(Session& session, const CP_CharSelect& request);
    void ReturnToChoice(Session& session, const CP_RETURN_CHARSELECT& request);

    // --- The way into a map, and from one to the next
    void Enter(Session& session, std::shared_ptr<Hero> hero);
    void MapLoaded(Session& session, const CP_MapLoad_End& request);
    void Synchronize(Session& session, const CP_TIMESTAMP_REQUEST& request);
    void Warp(Session& session, const CP_Warp& request);
    void AnswerBossArea(Session& session, const CP_BossArea& request);
    void StepPlaces(); // tells how the visits go, and ends them
    void Revive(Session& session, const CP_Resurrection& request);
    void ListLosses(Session& session, const CP_RestoreInfo& request);
    void Restore(Session& session, const CP_Restore& request);
    void LeaveField(Session& session);
    void Leave(Session& session); // the game

    // --- In the field
    void Move(Session& session, const CP_Move& request);
    void Attack(Session& session, const CP_Attack& request);
    void PickUp(Session& session, const CP_FieldItem_Pickup& request);
    void Ride(Session& session, const CP_Ride& request);
    void SetPkMode(Session& session, const CP_PK_MODE& request);
    void UseSkill(Session& session, const CP_Skill& request);

    // --- Chat (GameServer_Chat.cpp)
    static constexpr int NotHere = 1; // who is to be whispered to
    void Chat(Session& session, const CP_Chat& request);
    void ChatItem(Session& session, const CP_CHAT_ITEM& request);
    void ChatWarp(Session& session, const CP_CHAT_WARP& request);
    void FindWhisperTarget(Session& session, const CP_Chat_Whisper& request);
    void TellOfSuccess(Session& session, const CP_Chat_System& request);
    void Notice(Session& session, const CP_Chat_Notice& request);
    void Obey(Session& session, const CP_GM_Msg& request);
    bool IsOperator(const Session& session) const { return operators.contains(session.Account); }
    template <typename Call>
    void ToChannel(int channel, Call call);
    template <typename Line>
    void Spread(Session& session, int type, Line line);
    template <typename Line>
    void Whisper(Session& session, Line line);

    // --- Friends and blocked players (GameServer_Friends.cpp)
    void FriendList(Session& session, const CP_Friend_List& request);
    void Friend(Session& session, const CP_Friend& request);
    int ChangeFriends(Hero& hero, Hero& other, int request); // the result
    void TellFriend(const Hero& to, int news, const Hero& of);
    void TellOfPresence(const Hero& hero, bool hasCome); // to friends and watchers
    FriendInfo FriendRecord(const Hero& hero, int type) const;
    void BlockList(Session& session, const CP_UserBlock_List& request);
    void Block(Session& session, const CP_UserBlock& request);

    // --- Rankings and fights between players (GameServer_Rankings.cpp)
    void Ranking(Session& session, const CP_RANKING& request);
    void ListVillains(Session& session, const CP_VILLAIN_RANK_LIST& request);
    void ListHunted(Session& session, const CP_WORLD_HAKSALLIST& request);
    void ListKills(Session& session, const CP_KillingBook_List& request);
    void AnswerKill(Session& session, const CP_Revenge& request);
    void SetKillText(Session& session, const CP_KillingBook_Msg& request);

    // --- Mail and notes (GameServer_Mail.cpp)
    void ListMail(Session& session, const CP_Mail_List& request);
    void TakeMail(Session& session, const CP_Mail& request);
    int TakeGifts(Player& player, Letter& mail); // the result
    void ListNotes(Session& session, const CP_Note_List& request);
    void SendNote(Session& session, const CP_Note_Send& request);
    void ReadNote(Session& session, const CP_Note_Read& request);
    void ReadNotes(Session& session, const CP_NOTE_READ_ALOT& request);
    void DeleteNote(Session& session, const CP_NoteDel& request);
    void DeleteNotes(Session& session, const CP_NoteDel_Many& request);

    // --- Items and growth
    void UseItem(Session& session, const CP_ItemUse& request);
    void OpenBoxes(Session& session, const CP_SelectItemBoxUse& request);
    void DrawWithItem(Session& session, OwnedItem& item);
    void ChargeDungeons(Session& session, OwnedItem& item, int count); // with more time for today
    void OpenPackages(Session& session, OwnedItem& package, int count);
    void BuyPlaces(Session& session, const CP_Increace_Inventory& request);
    void Equip(Session& session, const CP_Equip& request);
    void Dequip(Session& session, const CP_Dequip& request);
    void ChangeSet(Session& session, const CP_Equip_Set& request);
    void DeleteItem(Session& session, const CP_Item_Del& request);
    void DeleteItems(Session& session, const CP_Item_Del_Bundle& request);
    void ScrapItems(Session& session, const CP_Item_Scrap_Bundle& request);
    void Delete(Session& session, uint64_t unique, int count);
    void LockItem(Session& session, const CP_Item_Lock& request);
    void SortItems(Session& session, const CP_Item_Sort& request);
    void SetQuickSlot(Session& session, const CP_QuickSlot& request);
    void SetQuickSlotAuto(Session& session, const CP_QuickSlot_Auto& request);
    void SetPotion(Session& session, const CP_Posion_Regist& request);
    void RaiseStats(Session& session, const CP_CharStatUp& request);

    // --- Enhancing (GameServer_Enhancing.cpp)
    void Enhance(Session& session, const CP_ItemEnchant& request);
    void EnhanceMany(Session& session, const CP_ITEMMULTIENCHANT& request);
    int Attempt(OwnedItem& item, int group, const EnhancementKind& kind, bool isProtected); // the result
    void CheckProtection(Session& session, const CP_ITEM_CHECK_PROTECTED& request);
    void ExchangeOptions(Session& session, const CP_StatChange_Result& request);

    // --- Stones and items that turn into others (GameServer_Stones.cpp)
    void Engrave(Session& session, const CP_FIVE_ELEMENT_ENCHANT& request);
    void WorkRing(Session& session, const CP_RING_ENCHANT& request);
    void Reforge(Session& session, const CP_ITEM_REFORGE& request);
    void JoinStones(Session& session, const CP_FIVE_ELEMENTAL_COMBINE& request);
    void Transcend(Session& session, const CP_UPGRADE_ITEM& request);

    // --- Skills (GameServer_Skills.cpp)
    void Learn(Session& session, int skill);
    void RaiseSkill(Session& session, const CP_Skill_Upgrade2& request);

    // --- Quests. Each says why it can't be, or SUCCESS.
    void QuestProcess(Session& session, const CP_Quest_Process& request);
    void ClaimMission(Session& session, int index);
    void ClaimAll(Session& session, const CP_ALL_PROCESS_REWARD& request);
    int Accept(Hero& hero, const QuestKind& quest);
    static int GiveUp(Hero& hero, const QuestKind& quest);
    int Reward(Session& session, const QuestKind& quest);
    void GiveRewards(Player& player, const QuestKind& quest);
    int ReasonAgainstMove(const Player& player, const QuestKind& quest) const;
    void TalkForQuest(Session& session, const QuestKind& quest, uint32_t npc);

    // --- The guide, and places that players save (GameServer_Guide.cpp)
    void Guide(Session& session, const CP_GUIDE_QUEST& request);
    int ClaimFromGuide(Session& session, int week, int number); // the result
    void SavedPlace(Session& session, const CP_CASH_ITEM_WARP& request);
    void SendSavedPlaces(Session& session);

    // --- Requests of local boards
    void RequestProcess(Session& session, const CP_Request_Process& request);
    void ListRequests(Session& session, int region);
    int Act(Session& session, const LocalRequest& request, enum_RequestProcess what);
    int PayRequest(Session& session, const LocalRequest& request);

    // --- Stores
    void BuyMany(Session& session, const CP_SHOPBUY_ALL& request);
    void BuyOne(Session& session, const CP_ShopBuy& request);
    int Buy(Session& session, int npc, std::span<const ItemShopBuy> wanted, std::span<ItemInfo_New> bought);
    void Sell(Session& session, const CP_ShopSell& request);
    void ListStaples(Session& session, const CP_RequestShopAutoList& request);
    void SetStaples(Session& session, const CP_SET_SHOPAUTOLIST& request);

    // --- The cash shop (GameServer_CashShop.cpp)
    void ListCashGoods(Session& session, const CP_CashShopInfo& request);
    void AllowCashGoods(Session& session, const CP_Cash_Confirm& request);
    void BuyCashGoods(Session& session, const CP_BuyCashShop& request);
    int PayCash(Session& session, const CashGoods& goods, int count); // why not, or SUCCESS
    void DrawFor(Session& session, int index, const CashGoods& goods);
    void ListLocker(Session& session, const CP_CashShopLockerList& request);
    bool HaveRoom(Hero& hero, const std::map<int, int>& items) const;
    void EmptyLocker(Session& session, const CP_CashShopLockerOut& request);

    // --- The storage of the account. Each says why not, or SUCCESS.
    void TradeMany(Session& session, const CP_STORAGE_TRADE_MANY& request);
    void SortStorage(Session& session, const CP_Storage_Sort& request);
    int Store(Session& session, const ItemStorageSlot& what);
    int Fetch(Session& session, const ItemStorageSlot& what);
    ItemInfo_New Transfer(OwnedItem& item, int count, List<OwnedItem>& to, int places); // none without a place
    static void TellOfBag(Session& session, const List<OwnedItem>& before);

    // --- The market (GameServer_Market.cpp)
    void Trade(Session& session, const CP_Trade_Process& request);
    void SetFavorite(Session& session, const CP_SET_TRADE_FAVORITE& request);
    void TellOfFavorite(Session& session, const CP_TRADE_FAVORITE_INFO& request);
    int BuyFromMarket(Session& session, const CP_Trade_Process& request); // the result, as of these:
    int PutUpForSale(Session& session, const CP_Trade_Process& request);
    int TakeBackSale(Session& session, uint32_t id);
    int CollectProceeds(Session& session, uint32_t id);
    void SendOwnSales(Session& session, int zone);
    void StepMarket();
    Market& OpenMarket();
    std::shared_ptr<Market> market;

    // --- Gems
    void MountGem(Session& session, const CP_GEM_EQUIP& request);
    void JoinGems(Session& session, const CP_GEM_COMBINE& request);
    void LockGem(Session& session, const CP_GEM_LOCK& request);
    void CountFailures(Session& session, const CP_SYNTHESIS_FULLSTACK_COUNT& request);
    void RewardFailures(Session& session, const CP_SYNTHESIS_FULLSTACK_REQUSET& request);

    // --- Emblems
    void ChangeEmblemSlots(Session& session, const CP_EMBLEM_SLOT_OPEN& request);
    void EngraveEmblem(Session& session, const CP_EMBLEM_OPTION_GACHA& request);
    void JoinEmblems(Session& session, const CP_EMBLEM_COMBINE& request);
    void MoveEmblems(Session& session, const CP_EMBLEM_SUCCESSION& request);

    // --- Clans (GameServer_Clans.cpp)
    void ListClans(Session& session, const CP_Munpa_List& request);
    void IntroduceClan(Session& session, const CP_Munpa_Intro& request);
    void FoundClan(Session& session, const CP_Munpa_Make& request);
    void ClanInfo(Session& session, const CP_Munpa_Info& request);
    void ClanMembers(Session& session, const CP_Munpa_Member_List& request);
    void ClanContributions(Session& session, const CP_MUNPACONTRIBUTE& request);
    void SetClanText(Session& session, const CP_Munpa_Set_Str& request);
    void ClanProcess(Session& session, const CP_Munpa& request);
    int ApplyToClan(Session& session, const CP_Munpa& request, SP_Munpa& answer); // the result
    int ActInClan(Session& session, const CP_Munpa& request, SP_Munpa& answer);
    void LeaveClan(Hero& hero);
    void ListApplicants(Session& session, const CP_Munpa_Request_List& request);
    void ClanLog(Session& session, const CP_Munpa_Log& request);
    void ChangeClanMark(Session& session, const CP_MUNPA_SYMBOL_CHANGE& request);
    void ChangeClanName(Session& session, const CP_MUNPA_NAME_CHANGE& request);
    void RaiseClanBuff(Session& session, const CP_MUNPA_BUFF_UPGRADE& request);
    void RentClanBuff(Session& session, const CP_BANGPA_BUFF& request);
    void ListBids(Session& session, const CP_BANGPA_BUFF_BIDLIST& request);
    void DescribeBids(Session& session, const CP_BANGPA_BUFF_BIDLIST_INFO& request);
    void BidForBuff(Session& session, const CP_BANGPA_BUFF_BID& request);
    void ListClanMissions(Session& session, const CP_BANGPA_MISSION_LIST& request);
    void TakeClanMission(Session& session, const CP_MUNPA_QUEST_ACCEPT& request);
    void PayClanMission(Session& session, const CP_BANGPA_MISSION_REWARD& request);

    // --- What the client asks for by itself
    void SaveSettings(Session& session, const CP_Setting& request);
    void OpenWindow(Session& session, const CP_UI_OPEN& request);
    void KeepError(Session& session, const CP_ErrorLog& request);
    // Everything else: an empty list or a refusal, so that no client waits for ever.
    void AnswerPlainly(Session& session, uint16_t id);

    Crypt crypt;
    struct Entrance; // where clients connect
    const std::unique_ptr<Entrance> entrance;
    const std::function<void(const std::string&)> tell;
    const Faults& faults;
    const std::set<std::string>& operators; // accounts
    std::set<std::shared_ptr<Session>> sessions;
    std::map<std::pair<int, int>, std::unique_ptr<Field>> fields; // by channel and map
    std::set<std::tuple<int, int, uint32_t>> sharedPlaces;        // in the chat: channel, map and spot
    List<std::shared_ptr<Clan>>& clans;
    uint32_t nextFieldId = 1000;
    int64_t now; // milliseconds since 1970, in the world's time
    const bool followsPings;
    uint32_t followed = 0; // the tick of the client that the world's time has come to
    int64_t queueMovesAt = 0;
};

} // namespace Server
