#include "ui/chat/GmConsole.h"

#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "protocol/enums/OperatorOrders.h"
#include "requests/NetworkMain.h"
#include "ui/chat/GmRules.h"

namespace GmRules {
// The orders by the word that is typed. Comments translate the Korean words. Numbers that other files also need are
// named constants.
static std::unordered_map<std::string_view, Rule> MakeRules() {
    // When a value can't be read, the log names the order. The names are given, and some orders share one: a wrong
    // number of "수집" is told as Tester_GyungMack, too.
    const auto named = [](const std::string& name, int from = Least, int to = Most) {
        return Value{.From = from, .To = to, .Error = fmt::format("{} :  {}", FormatError, name)};
    };
    const Value counted = named("Tester_GyungMack"), countedFromZero = named("Tester_GyungMack", 0);
    const auto reported = [named](const std::string& name, int from, int to) {
        Value value = named(name, from, to);
        value.Report = name + " 전달 :  ";
        return value;
    };
    const Value level{.From = 1, .To = 9999}, money{.To = 2'000'000'000};
    const Value dropRate = reported("Tester_Drop", 0, Most);
    // Skill levels have no limit of their own, so this one is used.
    constexpr int MostOfSkills = DEFINE::MAX_ELEMENT_ENCHANT;
    Value monsters = named("Monster_Selectivity", 0, 3);
    monsters.Report = "몬스터분포 전달 :  ";
    const Value pass{.Error = fmt::format("{} : SeasonPass_Exp", FormatError)};

    // What the words of most orders may be. The first is a number that has to be there, the next two may be left out.
    const Value number{};
    const Value orZero{.IfMissing = 0, .IfNoNumber = 0}, orNotSet{.IfMissing = NotSet, .IfNoNumber = NotSet};
    // There has to be a word, which need be no number; `unread` is sent as 0 anyway.
    const Value anyWord{.IfNoNumber = 0}, unread{.From = 0, .To = 0, .IfNoNumber = 0};

    const List<Value> stat{number, {.From = 0, .To = 1, .IfMissing = 0, .IfNoNumber = 0}};
    const List<Value> spirit{{.To = 65535}, {.IfMissing = 1, .Error = FormatError}};
    const List<Value> called{number, {.IfMissing = 1, .IfNoNumber = 1}}; // a monster, and how many
    const List<Value> centre{{.IfNoNumber = NotSet}, orNotSet};
    return {
        {"수집초기화", Plain(81)},      // resets collections
        {"출석", Plain(86)},            // marks the player as present today
        {"길잡이초기화", Plain(244)},   // resets the guide
        {"경옥초기화", Plain(233)},     // resets gems
        {"마패초기화", Plain(79)},      // resets tablets
        {"사망", Plain(89)},            // the character dies
        {"역참종료", Plain(77)},        // ends the stations
        {"쟁탈입장시간", Plain(65)},    // the time to enter the contest
        {"서버이전초기화", Plain(108)}, // resets the change of servers
        {"무기고초기화", Plain(235)},   // resets armories
        {"명상초기화", Plain(242)},     // resets meditation
        {"월드난향초기화", Plain(230)}, // resets the incense of all servers
        {"개인난향초기화", Plain(231)}, // resets the player's incense
        {"가방초기화", Plain(OperatorOrder::ClearBag)},
        {"둔갑초기화", Plain(75)},      // resets transforms
        {"주간획득초기화", Plain(110)}, // resets what the player has gained this week
        {"보스토벌초기화", Plain(101)}, // resets raids of bosses
        {"스탯초기화", Plain(71)},      // resets stats
        {"오프라인", Plain(96)},        // goes on playing offline
        {"십이지패초기화", Plain(78)},  // resets zodiac stones
        {"문파임무초기화", Plain(67)},  // resets missions of the clan
        {"극상초기화", Plain(225)},     // resets the finest grade
        {"각성초기화", Plain(241)},     // resets awakenings
        {"신수초기화", Plain(74)},      // resets guardians
        {"투명", Plain(OperatorOrder::BeInvisible)},
        {"초기화", Plain(OperatorOrder::ResetGrowth, 0)},
        {"서버시간", Plain(OperatorOrder::TellTime, 0)},
        {"퀘스트완료", Plain(26, 0)}, // completes the quest
        {"퀘스트모드키기", Plain(ToInt(TesterOrder::QuestsOn), 0)},
        {"퀘스트모드끄기", Plain(ToInt(TesterOrder::QuestsOff), 0)},

        {"윷놀이", Index(99, orZero)}, // the board game
        {"워프2", Index(97, orZero)},  // another way to warp
        {"업적", Index(98, orZero)},   // an achievement
        {"마패", Index(OperatorOrder::GiveTablet, orZero)},
        {"드랍아이템", Index(92, orZero)}, // drops an item
        {"유물", Index(83, orZero)},       // a relic
        {"버프", Index(OperatorOrder::PutBuffOn, orZero)},
        {"상평통보", Index(76, orZero)},                                  // old coins (Sangpyeong Tongbo)
        {"각성변신시간", Index(68, orZero)},                              // how long a transform by awakening lasts
        {"스킬포인트설정", Index(72, orZero)},                            // points for skills
        {"문파레벨", Index(82, orZero)},                                  // level of the clan
        {"협력던전초기화", Index(94, orZero)},                            // resets the dungeon of allies
        {"스킬", Index(80, orZero)},                                      // a skill
        {"마패조각", Index(84, orZero)},                                  // pieces of tablets
        {"누적접속", Index(88, orZero)},                                  // time played
        {"문파다이아", Index(85, orZero)},                                // diamonds of the clan
        {"무적", Index(70, orZero)},                                      // makes the character invulnerable
        {"도감", Index(93, orZero)},                                      // books
        {"쟁탈리젠시간", Index(66, {.IfMissing = 60, .IfNoNumber = 60})}, // time until a respawn in the contest

        {"살수", Index(OperatorOrder::MakeVillain)},
        {"시즌몹", Index(104)},     // monsters of the season
        {"시즌몹2", Index(105)},    // the same in another way
        {"문파의뢰", Index(226)},   // requests of the clan
        {"다이아", Index(13)},      // diamonds
        {"무과연무장", Index(106)}, // the training ground
        {"랭킹", Index(91)},        // rankings
        {"은화", Index(OperatorOrder::GiveSilver)},
        {"Silver", Index(OperatorOrder::GiveSilver)},
        {"SILVER", Index(OperatorOrder::GiveSilver)},
        {"silver", Index(OperatorOrder::GiveSilver)},
        {"레벨", Index(OperatorOrder::RaiseLevel, level)},
        {"Level", Index(OperatorOrder::RaiseLevel, level)},
        {"level", Index(OperatorOrder::RaiseLevel, level)},
        {"돈", Index(OperatorOrder::GiveCoins, money)},
        {"Money", Index(OperatorOrder::GiveCoins, money)},
        {"money", Index(OperatorOrder::GiveCoins, money)},
        {"엽전", Index(OperatorOrder::GiveCoins, money)},
        {"길잡이주차", Index(OperatorOrder::OpenGuide, {.To = 24})},
        {"나이", Index(21, {.From = 18, .Error = FormatError})}, // age
        {"패스경험치", Index(109, pass)},                        // experience of the season pass
        {"드랍률", Index(ToInt(TesterOrder::Drops), dropRate)},
        {"드랍율", Index(ToInt(TesterOrder::Drops), dropRate)},
        {"경험치", Index(ToInt(TesterOrder::Exp), reported("Tester_Exp", 0, Most))},
        {"착용아이템강화", Index(ToInt(TesterOrder::Steps), reported("Tester_Enchant", 0, 10))},
        {"착용아이템속성강화",
         Index(ToInt(TesterOrder::Stones), reported("Tester_ElementEnchant", 0, DEFINE::MAX_ELEMENT_ENCHANT))},
        {"모든무공", Index(ToInt(TesterOrder::Skills), reported("Tester_SkillLevel", -1, MostOfSkills))},
        {"모든경맥", Index(ToInt(TesterOrder::Meridians), reported("Tester_GyungMack", 0, 20))},
        {"몬스터분포", Index(ToInt(TesterOrder::Monsters), monsters)},
        {"월드공성추방", Index(228, anyWord)}, // sends a player away from the siege of all servers
        {"기록첩", Index(229, anyWord)},       // a book of records
        {"점령전진행", Index(215, anyWord)},   // continues the battle of occupation
        {"지명도", Index(39, anyWord)},        // fame
        {"문파엽전", ClanCoins},
        {"수련장주인", Index(54, orNotSet)},         // the owner of the training centre
        {"수련장금액변경시간", Index(57, orNotSet)}, // when the price of the training centre can change
        {"수련장경매", Index(58, orNotSet)},         // the auction of the training centre
        {"점령전수성초기화", Index(212, unread)},    // resets the defenders of the occupation
        {"점령전워프", Index(205, unread)},          // warps to the occupation
        {"점령전입찰", Index(203, unread)},          // begins the bids for the occupation
        {"점령전소환", Index(204, unread)},          // summons others to the occupation
        {"점령전입찰종료", Index(206, unread)},      // ends the bids for the occupation

        {"시간2", Count(51)},                // the server's time
        {"무한의탑티켓", Count(63)},         // tickets for the tower
        {"수련동굴", Count(62)},             // the training cave
        {"룰렛", Count(243)},                // the roulette
        {"버프삭제", Count(246, anyWord)},   // removes a buff
        {"각성포인트", Count(239, anyWord)}, // points for awakenings
        {"우산국", Count(236, anyWord)},     // the island of Usan
        {"명상포인트", Count(240, anyWord)}, // points for meditation
        {"난향", Count(232, anyWord)},       // incense
        {"수집", Count(50, counted)},        // a collection
        {"더미소환", Count(90, counted)},    // summons dummies
        {"수호경험치", Count(OperatorOrder::FeedGuardians, counted)},
        {"마일리지", Count(40, countedFromZero)},          // mileage
        {"문파경험치", Count(41, countedFromZero)},        // experience of the clan
        {"지석", Count(238, named("Tester_ZODIACSTONE"))}, // zodiac pieces
        {"스탯경험치", Count(52, orNotSet)},               // experience of stats

        {"귀무혈전", Several(224, {number, number})}, // the battle of Gwimu
        {"창잠금", Lock(OperatorOrder::LockWindow, true)},
        {"창열기", Lock(OperatorOrder::LockWindow, false)},
        {"기능숨김", Lock(OperatorOrder::HideFeature, true)},
        {"기능표시", Lock(OperatorOrder::HideFeature, false)},

        {"수련장등급", Several(55, centre)},     // grade of the training centre
        {"수련장경험치", Several(53, centre)},   // the experience of the training centre
        {"수련장금고입금", Several(56, centre)}, // puts money into the safe of the training centre
        {"힘", Several(3, stat)},                // strength
        {"민첩", Several(4, stat)},              // agility
        {"민", Several(4, stat)},                // the same
        {"맷집", Several(5, stat)},              // toughness
        {"검숙련도", Several(6, stat)},          // practice with swords
        {"도숙련도", Several(7, stat)},          // with sabres
        {"창숙련도", Several(8, stat)},          // with spears
        {"조숙련도", Several(9, stat)},          // with claws
        {"신수", Several(14, spirit)},           // a guardian
        {"수호", Several(14, spirit)},           // the same
        {"환영", Several(15, spirit)},           // a transform
        {"둔갑", Several(15, spirit)},           // the same
        {"몹소환", Several(OperatorOrder::CallMonsters, called)},
        {"소환", Several(OperatorOrder::CallMonsters, called)},
        {"십이지패", ZodiacStone(22)}, // a zodiac stone
        {"팔괘", ZodiacStone(22)},     // the same
        {"경옥", Gem(234)},            // gems
        {"스킬레벨", SkillLevel(false)},
        {"스킬레벨이름", SkillLevel(true)},
        {"스킬경험치", SkillExperience(19)}, // experience of a skill

        {"보스토벌시간", Several(102, {number, number, number})},       // hours of raids
        {"토벌보스소환", SummonBoss(103)},                              // summons the boss of a raid
        {"세율변경", Several(64, {{.To = 10}, {.To = 10}, {.To = 5}})}, // taxes
        {"던전시간", DungeonTime(95)},                                  // time in dungeons
        {"이벤트", Several(237, {pass, anyWord, anyWord})},             // an event
        {"warp", Warp},
        {"Warp", Warp},
        {"워프", Warp},
        {"이동", Warp},

        {"item", GiveItem},
        {"Item", GiveItem},
        {"ITEM", GiveItem},
        {"아이템", GiveItem},
        {"다중아이템", GiveMany},
        {"세트아이템", GiveSet},
        {"공성세팅", SiegeDate(222)},     // date of the siege
        {"월드공성세팅", SiegeDate(227)}, // the date of the siege of all servers
        {"메인퀘스트", MainQuest},
        {"변신", Transform(20)}, // transforms the character
        {"시간", ServerTime},

        {"채팅금지", Bars(OperatorOrder::Silence)},
        {"채팅허용", Allows(OperatorOrder::LetSpeak)},
        {"거래금지", Bars(OperatorOrder::BarFromMarket)},
        {"거래허용", Allows(OperatorOrder::AllowMarket)},

        {"찾기", ShowWay},
        {"디버그", OpenLog},
        {"서버지도", ShowServerMap},
        {"캐시샵팝업", ShowShopPopup},
        {"공성", AtOnce(42)}, // a siege
        {"선포", AtOnce(OperatorOrder::Declare)},
        {"현판", AtOnce(45)}, // the signboard
    };
}
} // namespace GmRules

std::optional<std::string> GmConsole::OrderIn(const std::string& line) {
    for (const std::string_view operators : {"/GM ", "/gm ", "/운영자 "})
        if (line.starts_with(operators)) return line.substr(operators.size());
    return {};
}
bool GmConsole::RunForBoth(const std::string& order) {
    constexpr std::string_view Notice = "공지 ";
    const bool isNotice = order.starts_with(Notice);
    if (isNotice) Game().networkMain->SendChat_Notice(order.substr(Notice.size()));
    return isNotice;
}

void GmConsole::Run(const std::string& text) {
    static const auto rules = GmRules::MakeRules();
    const List<std::string> words = Split(text, " "); // the first word only says that this is an order
    const auto rule = words.Has(1) ? rules.find(words[1]) : rules.end();
    if (rule == rules.end()) return GmRules::Request{.Numbers = OrderList::None}.Send();
    GmRules::Order order;
    for (int i = 2; i < words.Count(); ++i) order.Values.Add(words[i]);
    for (const GmRules::Request& request : rule->second(order)) request.Send();
}
