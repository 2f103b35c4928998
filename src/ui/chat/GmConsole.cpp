#include "ui/chat/GmConsole.h"

#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "map/MapManage.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/TesterOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/shops/TextData_CashStorePopUp.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/tutorial/TutorialSteps.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Number = std::optional<int>;
constexpr int NotSet = -1, Least = std::numeric_limits<int>::min(), Most = std::numeric_limits<int>::max();

struct Order {
    List<std::string> Values; // what follows the order's name; two blanks leave an empty one

    bool Has(int count) const { return Values.Count() >= count; }
    const std::string& Word(int place) const { return Values[place - 1]; } // from 1
    Number At(int place) const { return Has(place) ? ParseNumber<int>(Word(place)) : std::nullopt; }
    std::string From(int place) const {
        std::string rest;
        for (int i = place; i <= Values.Count(); ++i) rest += " " + Word(i);
        return rest;
    }
};

struct Request {
    int Type = NotSet, Index = NotSet, Count = NotSet, Count2 = NotSet;
    std::string Name;
    void Send() const { Game().networkMain->SendGMChat(Type, Index, Count, Count2, Name); }
};

// Fills the request; false when nothing is to be sent.
using Rule = std::function<bool(const Order& order, Request& request)>;

// --- Common forms

Rule Plain(int type, int value = NotSet) {
    return [=](const Order&, Request& request) {
        request = {type, value, value, value};
        return true;
    };
}

// What an order takes that has one number.
struct Value {
    int From = Least, To = Most;
    Number Otherwise;     // sent when it is no number; without one nothing is
    bool MayMiss = false; // the same when there is none at all
    std::string Error;    // into the log when it is no number
    std::string Report;   // there, too, before the value that is sent
};
// Sends it in that place, and the rest in the others.
Rule One(int type, int Request::*place, Value value, int rest = NotSet) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1) && !value.MayMiss) return false;
        const Number typed = order.At(1);
        if (!typed && !value.Error.empty()) Log::Error("{}", value.Error);
        const Number number = typed ? std::clamp(*typed, value.From, value.To) : value.Otherwise;
        if (!number) return false;
        if (!value.Report.empty()) Log::Info("{}{}", value.Report, *number);
        request = {type, rest, rest, rest};
        request.*place = *number;
        return true;
    };
}
Rule Index(int type, Value value = {}) {
    return One(type, &Request::Index, value);
}
Rule Count(int type, Value value = {}) {
    return One(type, &Request::Count, value);
}
// Closes or opens what has that number.
Rule Lock(int type, bool closes) {
    return One(type, &Request::Index, {}, closes ? 1 : 0);
}
Value IfNoNumber(int otherwise) {
    return {.Otherwise = otherwise};
}
Value IfMissing(int otherwise) {
    return {.Otherwise = otherwise, .MayMiss = true};
}
// Needs something behind it, whatever it is.
Rule IndexZero(int type) {
    return [=](const Order& order, Request& request) {
        request = {type, 0};
        return order.Has(1);
    };
}

// Two numbers, of which the second may be left out.
struct TwoValues {
    int MostOfFirst = Most;
    int From = Least, To = Most, Usual = 0; // of the second
    const char* Error = nullptr;            // into the log when the second is no number; without it that counts as none
};
Rule Two(int type, TwoValues values) {
    return [=](const Order& order, Request& request) {
        const Number first = order.At(1), second = order.At(2);
        if (!first) return false;
        if (values.Error && order.Has(2) && !second) {
            Log::Error("{}", values.Error);
            return false;
        }
        request = {type, std::min(*first, values.MostOfFirst),
                   std::clamp(second.value_or(values.Usual), values.From, values.To)};
        return true;
    };
}
Rule TwoOrNone(int type) {
    return [=](const Order& order, Request& request) {
        request = {type, order.At(1).value_or(NotSet), order.At(2).value_or(NotSet)};
        return order.Has(1);
    };
}
Rule Both(int type) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2);
        if (a && b) request = {type, *a, *b};
        return a && b;
    };
}
// All three, in the order of the request.
Rule Three(int type, int first = Most, int second = Most, int third = Most) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!a || !b || !c) return false;
        request = {type, std::min(*a, first), std::min(*b, second), std::min(*c, third)};
        return true;
    };
}

// --- Orders with rules of their own

constexpr const char* FormatError = "GM Msg FormatException";

bool GiveItem(const Order& order, Request& request) {
    if (!order.Has(1)) return false;
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number byIndex = order.At(1);
    const auto* row = items.Find(byIndex ? *byIndex : items.GetItemIndex(order.Word(1)));
    if (!row) return false;
    const Number count = order.At(2), bound = order.At(3);
    const bool takesBound = order.Has(3) && row->IsEquipment();
    if ((order.Has(2) && !count) || (takesBound && !bound)) {
        Log::Error("{}", FormatError);
        return false;
    }
    const int usualCount = row->IsEquipment() ? 0 : 1, usuallyBound = byIndex ? NotSet : 0;
    request = {OperatorOrder::GiveItem, row->iItem_Index, count.value_or(usualCount), usuallyBound};
    if (takesBound) request.Count2 = *bound != 0 ? 1 : 0;
    return true;
}

bool ClanCoins(const Order& order, Request& request) {
    constexpr int GiveToClan = 25;
    if (!order.Has(1)) return false;
    const Number coins = order.At(1);
    if (!coins) Log::Error("{} 문파자금_ :  {}", FormatError, order.Word(1));
    request = {GiveToClan, coins.value_or(NotSet), 0, 0};
    return true;
}

bool GiveMany(const Order& order, Request&) {
    constexpr int MostRequests = 1000;
    const Number item = order.At(1), count = order.At(2);
    if (!item || !count) return false;
    for (int i = 0; i < std::min(*count, MostRequests); ++i) Request{OperatorOrder::GiveItem, *item, 1}.Send();
    return false;
}

bool GiveSet(const Order& order, Request& request) {
    if (!order.Has(1)) return false;
    Number wanted = order.At(1);
    const auto& sets = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New;
    if (!wanted) {
        for (const auto& [index, row] : sets) {
            const std::string& name = row->strSetItem_Name;
            if (name != order.Word(1) && ReplaceAll(name, " ", "") != order.Word(1)) continue;
            wanted = row->iSetItem_Index;
            break;
        }
    }
    if (!wanted) {
        Log::Error("{} :  Tester_SetItem", FormatError);
        return false;
    }
    const auto* row = sets.Get(*wanted);
    if (!row || row->strSetItem_Type != 0) {
        Log::Error("해당 인덱스는 아이템 세트효과가 아닙니다");
        return false;
    }
    Log::Info("Tester_SetItem 전달 :  {}", *wanted);
    request = {ToInt(TesterOrder::Set), *wanted};
    return true;
}

Number SkillNamed(const std::string& name) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    for (const auto& [index, levels] : skills.m_dicTextData_SKillInfo_New) {
        const auto* first = skills.GetBasicSkillData(index);
        if (first && first->Skill_Name == name) return index;
    }
    return {};
}
Rule SkillLevel(bool byNameOnly) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(2)) return false;
        const Number typed = byNameOnly ? std::nullopt : order.At(1);
        const Number skill = typed ? typed : SkillNamed(order.Word(1)), level = order.At(2);
        const auto* levels =
            skill ? TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Find(*skill) : nullptr;
        if (!level) Log::Error("{}", FormatError);
        if (!levels || !level || !levels->Contains(*level)) return false;
        request = {OperatorOrder::SetSkillLevel, *skill, *level};
        return true;
    };
}
Rule SkillExperience(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(2)) return false;
        const Number typed = order.At(1);
        const Number skill = typed ? typed : SkillNamed(order.Word(1)), experience = order.At(2);
        if (!experience) Log::Error("{}", FormatError);
        if (!skill || !experience || !Game().holdSkill.Contains(*skill) ||
            !TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(*skill))
            return false;
        request = {type, *skill, std::clamp(*experience, 0, 100)};
        return true;
    };
}

Rule ZodiacStone(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(2)) return false;
        const Number stone = order.At(1), count = order.At(2);
        if (!stone || !count) Log::Error("{}", FormatError);
        if (!stone || !count ||
            !TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Contains(*stone))
            return false;
        request = {type, *stone, *count};
        return true;
    };
}

Rule Gem(int type) {
    return [=](const Order& order, Request& request) {
        const Number gem = order.At(1), count = order.At(2);
        if (gem && count) request = {type, *gem, *count};
        return true;
    };
}

Rule SummonBoss(int type) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!a || !b || !c) return false;
        request = {type, *b, *c, *a};
        return true;
    };
}

Rule DungeonTime(int type) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!order.Has(3))
            request = {type, 0};
        else if (a && b && c)
            request = {type, *a, *b, *c};
        else
            request = {type, 0, 0, 0};
        return true;
    };
}

Rule Event(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(3)) return false;
        const Number event = order.At(1);
        if (!event) {
            Log::Error("{} : SeasonPass_Exp", FormatError);
            return false;
        }
        request = {type, *event, order.At(2).value_or(0), order.At(3).value_or(0)};
        return true;
    };
}

bool Warp(const Order& order, Request& request) {
    constexpr int Side = 1024;
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = order.At(1), x = order.At(2), y = order.At(3);
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return false;
    request = {OperatorOrder::Warp, *map, *x, *y};
    return true;
}

// "2024/05/01/20/30": the date into one number, the time into the other.
Rule SiegeDate(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1)) return false;
        std::string date, time;
        const List<std::string> pieces = Split(order.Word(1), "/");
        for (int i = 0; i < pieces.Count(); ++i) (i < 3 ? date : time) += pieces[i];
        request = {type, ParseNumberOr(date, 0), ParseNumberOr(time, 0)};
        return true;
    };
}

// Numbers lie between some quests of the story: the next one is meant. Null after the last.
const _TextData_QuestInfo_New* StoryFrom(int number) {
    const _TextData_QuestInfo_New* next = nullptr;
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
        if (quest->iQuest_Type == ToInt(QuestType_New::Main) && index >= number &&
            (!next || index < next->iQuest_Index))
            next = quest;
    return next;
}
bool MainQuest(const Order& order, Request& request) {
    const Number quest = order.At(1);
    if (!quest) return false;
    if (const auto* row = StoryFrom(*quest)) { // nobody is left without a next chapter
        Game().mainQuest->QuestStart(row->iQuest_Index);
        Game()._PlayData->_CurrentEpisode = row->iEpisodeIndex;
    }
    UIManager::instance->BaseUIActiveController(); // it may have unlocked something
    if (const auto tracker = OnScreen(&BaseScreenUI::questTapCon)) tracker->Update_QuestCon();
    if (Game()._FieldObjectManage) Game()._FieldObjectManage->SetNpcQuestIcon();
    request = {OperatorOrder::GoInStory, *quest};
    return true;
}

Rule Transform(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1)) return false;
        int highest = 0;
        for (const auto& [index, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo)
            highest = std::max(highest, ToInt(row->PC_Grade));
        const Number grade = order.At(1), job = order.Has(2) ? order.At(2) : 0;
        if (!grade || *grade < 1 || *grade > highest || !job) {
            Log::Error("{}", FormatError);
            return false;
        }
        Log::Info("운영자 변신 : 원하는 등급 {} / 원하는 직업 값 : {}", *grade, *job);
        request = {type, *job, *grade};
        return true;
    };
}

// "시간 1일 2시 30분" moves the server's clock.
bool ServerTime(const Order& order, Request& request) {
    int days = 0, hours = 0, minutes = 0;
    const struct {
        const char* Name;
        int& Amount;
    } units[] = {{"일", days}, {"시", hours}, {"분", minutes}};
    for (const std::string& word : order.Values) {
        for (const auto& unit : units) {
            if (!Contains(word, unit.Name)) continue;
            const Number amount = ParseNumber<int>(ReplaceAll(word, unit.Name, ""));
            if (!amount) Log::Error("{} {}_ :  {}", FormatError, unit.Name, word);
            unit.Amount = amount.value_or(0);
            break;
        }
    }
    // Less than two hours may stay minutes, and less than two days hours.
    const auto carry = [](int& small, int& large, int size) {
        if (std::abs(int64_t{small}) < 2 * size) return;
        const int stays = small > 0 ? 1 : -1, over = small / size - stays;
        small -= over * size;
        large += over;
    };
    carry(minutes, hours, 60);
    carry(hours, days, 24);
    if (days == 0 && hours == 0 && minutes == 0) {
        Log::Error("{}_All_Zero", FormatError);
        return false;
    }
    Log::Info(" 시간 명령어 : {}일 / {}시 / {}분", days, hours, minutes);
    request = {OperatorOrder::GoOnLater, days, hours, minutes};
    return true;
}

// "채팅금지 홍길동 30 도배": for so many minutes, 0 for good. The reason may be left out.
Rule Bars(int type) {
    return [=](const Order& order, Request& request) {
        const Number minutes = order.At(2);
        if (!minutes) return false;
        request = {type, std::max(*minutes, 0)};
        request.Name = order.Word(1) + order.From(3);
        return true;
    };
}
Rule Allows(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1)) return false;
        request = {type};
        request.Name = order.Word(1);
        return true;
    };
}

// --- What the client does itself. The empty request follows all the same.

bool ShowWay(const Order& order, Request& request) {
    const Number warp = order.At(1);
    if (!warp) return false;
    UIManager::instance->SetFindPosArrow_Transform(*warp);
    request.Count = *warp;
    return true;
}
// The older screen has lessons of its own, by their first steps.
bool Guide(const Order& order, Request&) {
    const Number steps = order.At(1);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (!steps) return false;
    if (Game().isOlderScreen && older && older->TutorialUIContainer_)
        older->TutorialUIContainer_->TutorialProcess(enum_TutorialProcess{*steps});
    else
        Inform<TutorialEditor>(enum_UICon::Tutorial, [=](TutorialEditor& tutorial) { tutorial.LeadThrough(*steps); });
    return false;
}
// Marks around the own character.
bool ShowServerMap(const Order&, Request&) {
    Game().playerControl->SwitchServerMap();
    return false;
}
bool OpenLog(const Order&, Request&) {
    if (!TextDataHolder::GetTextData_Define().Has("CBT_MODE")) GmConsole::LogWanted.Fire();
    return true;
}
bool ShowShopPopup(const Order&, Request&) {
    TextDataHolder::GetTextData_CashStorePopUp().InitHidePopup();
    return false;
}
Rule AtOnce(int type) {
    return [=](const Order&, Request&) {
        Request{type, 0, 0, 0}.Send();
        return true;
    };
}

// By the word that is typed. Behind an order stands what its word means; its number has a name only where others know
// it, too.
const std::unordered_map<std::string_view, Rule>& Rules() {
    // Testers find these orders in the log by a name, which some share.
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
    constexpr int MostOfSkills = DEFINE::MAX_ELEMENT_ENCHANT; // their levels have no limit of their own
    Value monsters = named("Monster_Selectivity", 0, 3);
    monsters.Report = "몬스터분포 전달 :  ";
    const TwoValues stat{.From = 0, .To = 1};
    const TwoValues spirit{.MostOfFirst = 65535, .Usual = 1, .Error = FormatError};
    static const std::unordered_map<std::string_view, Rule> rules{
        {"수집초기화", Plain(81)},      // collections anew
        {"출석", Plain(86)},            // as if he came today
        {"길잡이초기화", Plain(244)},   // the guide anew
        {"경옥초기화", Plain(233)},     // gems anew
        {"마패초기화", Plain(79)},      // tablets anew
        {"사망", Plain(89)},            // dies
        {"역참종료", Plain(77)},        // the stations end
        {"쟁탈입장시간", Plain(65)},    // time to enter the contest
        {"서버이전초기화", Plain(108)}, // the change of servers anew
        {"무기고초기화", Plain(235)},   // armories anew
        {"명상초기화", Plain(242)},     // meditation anew
        {"월드난향초기화", Plain(230)}, // incense of all servers anew
        {"개인난향초기화", Plain(231)}, // own incense anew
        {"가방초기화", Plain(OperatorOrder::ClearBag)},
        {"둔갑초기화", Plain(75)},      // transforms anew
        {"주간획득초기화", Plain(110)}, // what a week brings anew
        {"보스토벌초기화", Plain(101)}, // raids of bosses anew
        {"스탯초기화", Plain(71)},      // stats anew
        {"오프라인", Plain(96)},        // plays on offline
        {"십이지패초기화", Plain(78)},  // zodiac stones anew
        {"문파임무초기화", Plain(67)},  // missions of the clan anew
        {"극상초기화", Plain(225)},     // the finest grade anew
        {"각성초기화", Plain(241)},     // awakenings anew
        {"신수초기화", Plain(74)},      // guardians anew
        {"투명", Plain(OperatorOrder::BeInvisible)},
        {"초기화", Plain(3, 0)}, // himself anew
        {"서버시간", Plain(OperatorOrder::TellTime, 0)},
        {"퀘스트완료", Plain(26, 0)}, // the quest is done
        {"퀘스트모드키기", Plain(ToInt(TesterOrder::QuestsOn), 0)},
        {"퀘스트모드끄기", Plain(ToInt(TesterOrder::QuestsOff), 0)},

        {"윷놀이", Index(99, IfMissing(0))}, // the board game
        {"워프2", Index(97, IfMissing(0))},  // a second way to go somewhere
        {"업적", Index(98, IfMissing(0))},   // an achievement
        {"마패", Index(OperatorOrder::GiveTablet, IfMissing(0))},
        {"드랍아이템", Index(92, IfMissing(0))}, // drops an item
        {"유물", Index(83, IfMissing(0))},       // a relic
        {"버프", Index(OperatorOrder::PutBuffOn, IfMissing(0))},
        {"상평통보", Index(76, IfMissing(0))},       // old coins
        {"각성변신시간", Index(68, IfMissing(0))},   // how long an awakened shape lasts
        {"스킬포인트설정", Index(72, IfMissing(0))}, // points for skills
        {"문파레벨", Index(82, IfMissing(0))},       // level of the clan
        {"협력던전초기화", Index(94, IfMissing(0))}, // the dungeon of allies anew
        {"스킬", Index(80, IfMissing(0))},           // a skill
        {"마패조각", Index(84, IfMissing(0))},       // pieces of tablets
        {"누적접속", Index(88, IfMissing(0))},       // time played
        {"문파다이아", Index(85, IfMissing(0))},     // diamonds of the clan
        {"무적", Index(70, IfMissing(0))},           // nothing hurts
        {"도감", Index(93, IfMissing(0))},           // books
        {"쟁탈리젠시간", Index(66, IfMissing(60))},  // time until a respawn in the contest

        {"살수", Index(OperatorOrder::MakeVillain)},
        {"시즌몹", Index(104)},     // monsters of the season
        {"시즌몹2", Index(105)},    // the same, in a second way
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
        {"패스경험치",
         Index(109, {.Error = fmt::format("{} : SeasonPass_Exp", FormatError)})}, // experience of the season pass
        {"드랍률", Index(ToInt(TesterOrder::Drops), dropRate)},
        {"드랍율", Index(ToInt(TesterOrder::Drops), dropRate)},
        {"경험치", Index(ToInt(TesterOrder::Exp), reported("Tester_Exp", 0, Most))},
        {"착용아이템강화", Index(ToInt(TesterOrder::Steps), reported("Tester_Enchant", 0, 10))},
        {"착용아이템속성강화",
         Index(ToInt(TesterOrder::Stones), reported("Tester_ElementEnchant", 0, DEFINE::MAX_ELEMENT_ENCHANT))},
        {"모든무공", Index(ToInt(TesterOrder::Skills), reported("Tester_SkillLevel", -1, MostOfSkills))},
        {"모든경맥", Index(ToInt(TesterOrder::Meridians), reported("Tester_GyungMack", 0, 20))},
        {"몬스터분포", Index(ToInt(TesterOrder::Monsters), monsters)},
        {"월드공성추방", Index(228, IfNoNumber(0))}, // sends away from the siege of all servers
        {"기록첩", Index(229, IfNoNumber(0))},       // a book of records
        {"점령전진행", Index(215, IfNoNumber(0))},   // the occupation goes on
        {"지명도", Index(39, IfNoNumber(0))},        // fame
        {"문파엽전", ClanCoins},
        {"수련장주인", Index(54, IfMissing(-1))},         // whose the training centre is
        {"수련장금액변경시간", Index(57, IfMissing(-1))}, // when its price can change
        {"수련장경매", Index(58, IfMissing(-1))},         // its auction
        {"점령전수성초기화", IndexZero(212)},             // defenders of the occupation anew
        {"점령전워프", IndexZero(205)},                   // goes there
        {"점령전입찰", IndexZero(203)},                   // bids begin
        {"점령전소환", IndexZero(204)},                   // calls others there
        {"점령전입찰종료", IndexZero(206)},               // bids end

        {"시간2", Count(51)},                      // the server's time
        {"무한의탑티켓", Count(63)},               // tickets for the tower
        {"수련동굴", Count(62)},                   // the training cave
        {"룰렛", Count(243)},                      // the roulette
        {"버프삭제", Count(246, IfNoNumber(0))},   // takes a buff off
        {"각성포인트", Count(239, IfNoNumber(0))}, // points for awakenings
        {"우산국", Count(236, IfNoNumber(0))},     // the island of Usan
        {"명상포인트", Count(240, IfNoNumber(0))}, // points for meditation
        {"난향", Count(232, IfNoNumber(0))},       // incense
        {"수집", Count(50, counted)},              // a collection
        {"더미소환", Count(90, counted)},          // calls dummies
        {"수호경험치", Count(OperatorOrder::FeedGuardians, counted)},
        {"마일리지", Count(40, countedFromZero)},          // mileage
        {"문파경험치", Count(41, countedFromZero)},        // experience of the clan
        {"지석", Count(238, named("Tester_ZODIACSTONE"))}, // zodiac pieces
        {"스탯경험치", Count(52, IfMissing(-1))},          // experience of stats

        {"귀무혈전", Both(224)}, // the battle of Gwimu
        {"창잠금", Lock(OperatorOrder::LockWindow, true)},
        {"창열기", Lock(OperatorOrder::LockWindow, false)},
        {"기능숨김", Lock(OperatorOrder::HideFeature, true)},
        {"기능표시", Lock(OperatorOrder::HideFeature, false)},

        {"수련장등급", TwoOrNone(55)},     // grade of the training centre
        {"수련장경험치", TwoOrNone(53)},   // its experience
        {"수련장금고입금", TwoOrNone(56)}, // money into its safe
        {"힘", Two(3, stat)},              // strength
        {"민첩", Two(4, stat)},            // agility
        {"민", Two(4, stat)},              // the same
        {"맷집", Two(5, stat)},            // toughness
        {"검숙련도", Two(6, stat)},        // practice with swords
        {"도숙련도", Two(7, stat)},        // with sabres
        {"창숙련도", Two(8, stat)},        // with spears
        {"조숙련도", Two(9, stat)},        // with claws
        {"신수", Two(14, spirit)},         // a guardian
        {"수호", Two(14, spirit)},         // the same
        {"환영", Two(15, spirit)},         // a transform
        {"둔갑", Two(15, spirit)},         // the same
        {"몹소환", Two(OperatorOrder::CallMonsters, {.Usual = 1})},
        {"소환", Two(OperatorOrder::CallMonsters, {.Usual = 1})},
        {"십이지패", ZodiacStone(22)}, // a zodiac stone
        {"팔괘", ZodiacStone(22)},     // the same
        {"경옥", Gem(234)},            // gems
        {"스킬레벨", SkillLevel(false)},
        {"스킬레벨이름", SkillLevel(true)},
        {"스킬경험치", SkillExperience(19)}, // experience of a skill

        {"보스토벌시간", Three(102)},       // hours of raids
        {"토벌보스소환", SummonBoss(103)},  // calls the boss of a raid
        {"세율변경", Three(64, 10, 10, 5)}, // taxes
        {"던전시간", DungeonTime(95)},      // time in dungeons
        {"이벤트", Event(237)},             // an event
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
        {"월드공성세팅", SiegeDate(227)}, // date of that of all servers
        {"메인퀘스트", MainQuest},
        {"변신", Transform(20)}, // takes a shape
        {"시간", ServerTime},

        {"채팅금지", Bars(OperatorOrder::Silence)},
        {"채팅허용", Allows(OperatorOrder::LetSpeak)},
        {"거래금지", Bars(OperatorOrder::BarFromMarket)},
        {"거래허용", Allows(OperatorOrder::AllowMarket)},

        {"찾기", ShowWay},
        {"안내", Guide},
        {"디버그", OpenLog},
        {"서버지도", ShowServerMap},
        {"캐시샵팝업", ShowShopPopup},
        {"공성", AtOnce(42)}, // a siege
        {"선포", AtOnce(OperatorOrder::Declare)},
        {"현판", AtOnce(45)}, // the signboard
    };
    return rules;
}
} // namespace

void GmConsole::Run(const std::string& text) {
    const List<std::string> words = Split(text, " "); // the first one only says that this is an order
    const auto rule = words.Has(1) ? Rules().find(words[1]) : Rules().end();
    Order order;
    for (int i = 2; i < words.Count(); ++i) order.Values.Add(words[i]);
    Request request;
    if (rule == Rules().end() || rule->second(order, request)) request.Send();
}
