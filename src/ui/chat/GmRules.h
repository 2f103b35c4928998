// How the orders of operators are read: each turns the words behind its name into a request to the server.
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"

#include <functional>
#include <limits>
#include <optional>

namespace GmRules {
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
    void Send() const;
};

// Fills the request; false when nothing is to be sent.
using Rule = std::function<bool(const Order& order, Request& request)>;

// --- What most orders take
// One number, or one that may be missing.
struct Value {
    int From = Least, To = Most;
    Number Otherwise;     // sent when it is no number; without one nothing is
    bool MayMiss = false; // the same when there is none at all
    std::string Error;    // into the log when it is no number
    std::string Report;   // there, too, before the value that is sent
};
Value IfNoNumber(int otherwise);
Value IfMissing(int otherwise); // or no number
// Two numbers, of which the second may be left out.
struct TwoValues {
    int MostOfFirst = Most;
    int From = Least, To = Most, Usual = 0; // of the second
    const char* Error = nullptr;            // into the log when the second is no number; without it that counts as none
};

Rule Plain(int type, int value = NotSet); // nothing; the value stands in all places of the request
Rule AtOnce(int type);                    // nothing; it is sent with zeros, and behind it an empty request
Rule IndexZero(int type);                 // something, whatever it is
Rule Index(int type, Value value = {});   // a number, sent as the request's index
Rule Count(int type, Value value = {});   // a number, sent as its count
Rule Lock(int type, bool closes);         // the number of what it closes or opens
Rule Two(int type, TwoValues values);
Rule Both(int type);      // two numbers, none missing
Rule TwoOrNone(int type); // up to two; a missing one is sent as not set
Rule Three(int type, int first = Most, int second = Most, int third = Most); // three numbers, up to these

// --- Orders with rules of their own (GmRules_Own.cpp)
inline constexpr const char* FormatError = "GM Msg FormatException"; // into the log, when a value can't be read
bool GiveItem(const Order& order, Request& request);                 // by its number or name: "아이템 목검 3"
bool ClanCoins(const Order& order, Request& request);
bool GiveMany(const Order& order, Request& request); // in one request each
bool GiveSet(const Order& order, Request& request);  // of equipment, by its number or name
Rule SkillLevel(bool byNameOnly);                    // by its number or name
Rule SkillExperience(int type);
Rule ZodiacStone(int type);
Rule Gem(int type);        // and how many; the request stays empty without both
Rule SummonBoss(int type); // the number of the boss comes last
Rule DungeonTime(int type);
Rule Event(int type);
bool Warp(const Order& order, Request& request); // a map and a tile
Rule SiegeDate(int type); // "2024/05/01/20/30": the date into one number, the time into the other
bool MainQuest(const Order& order, Request& request);  // goes on in the story from there
Rule Transform(int type);                              // a grade, and a class if need be
bool ServerTime(const Order& order, Request& request); // "시간 1일 2시 30분" moves the server's clock
Rule Bars(int type); // "채팅금지 홍길동 30 도배": for so many minutes, 0 for good. The reason may be left out
Rule Allows(int type); // a name
// What the client does itself.
bool ShowWay(const Order& order, Request& request);
bool Guide(const Order& order, Request& request);
bool ShowServerMap(const Order& order, Request& request);
bool OpenLog(const Order& order, Request& request);
bool ShowShopPopup(const Order& order, Request& request);
} // namespace GmRules
