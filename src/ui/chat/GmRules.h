// Rules for reading the orders of operators. Each rule turns the words after the order's name into requests to the
// server.
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"
#include "protocol/enums/OperatorOrders.h"

#include <functional>
#include <limits>
#include <optional>

class _TextData_QuestInfo_New;

namespace GmRules {
using Number = std::optional<int>;
constexpr int NotSet = -1, Least = std::numeric_limits<int>::min(), Most = std::numeric_limits<int>::max();

struct Order {
    List<std::string> Values; // the words after the order's name; two blanks in a row mean an empty word

    bool Has(int count) const { return Values.Count() >= count; }
    const std::string& Word(int place) const { return Values[place - 1]; } // place: from 1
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
    OrderList Numbers{};
    void Send() const;
};

using Requests = List<Request>; // empty: nothing is sent
using Rule = std::function<Requests(const Order& order)>;

// --- Rules for most orders
// A number in an order. Beyond its limits, the nearest one is sent.
struct Value {
    int From = Least, To = Most;
    // What is sent if the word is missing, and if there is one that is no number. If they are empty, nothing is sent
    // then, whatever the other words say.
    Number IfMissing, IfNoNumber;
    std::string Error;  // written into the log if the word is no number
    std::string Report; // written into the log before the value that is sent
};

Rule Plain(int type, int value = NotSet); // the order takes no words; the three numbers of the request get this value
Rule AtOnce(int type); // the order takes no words; gives a request with zeros, then another one without values
Rule Index(int type, Value value = {});            // the order takes a number, sent as Index
Rule Count(int type, Value value = {});            // the order takes a number, sent as Count
Rule Lock(int type, bool closes);                  // the order takes the number of the thing that it locks or unlocks
Rule Several(int type, const List<Value>& values); // two or three numbers, sent as Index, Count and Count2

// --- Rules for single orders (GmRules_Own.cpp)
inline constexpr const char* FormatError = "GM Msg FormatException"; // written into the log if a value can't be read
Requests GiveItem(const Order& order); // an item by its number or name, and how many: "아이템 목검 3"
Requests ClanCoins(const Order& order);
Requests GiveMany(const Order& order); // one request for each item
Requests GiveSet(const Order& order);  // a set of equipment by its number or name
Rule SkillLevel(bool byNameOnly);      // a skill by its number or name
Rule SkillExperience(int type);
Rule ZodiacStone(int type);
Rule Gem(int type);        // a gem and how many; if one of them is missing, the request stays empty
Rule SummonBoss(int type); // the last word is the number of the boss
Rule DungeonTime(int type);
Requests Warp(const Order& order);      // the numbers of a map and a tile
Rule SiegeDate(int type);               // "2024/05/01/20/30": the date is sent as one number, the time as another
Requests MainQuest(const Order& order); // continues the story from this quest on
void GoInStory(const _TextData_QuestInfo_New& quest); // the client's part of that, as the server doesn't tell it
Rule Transform(int type);                             // a grade, and if needed a class
// "시간 1일 2시 30분" moves the server's clock by 1 day, 2 hours and 30 minutes
Requests ServerTime(const Order& order);
// "채팅금지 홍길동 30 도배" forbids a player to chat for 30 minutes; 0 means for ever. The reason at the end may be
// missing.
Rule Bars(int type);
Rule Allows(int type); // allows it again to the player with this name
// Orders that the client carries out itself.
Requests ShowWay(const Order& order);
Requests ShowServerMap(const Order& order);
Requests OpenLog(const Order& order);
Requests ShowShopPopup(const Order& order);
} // namespace GmRules
