/*
 * Cuts the list into kinds at each "|" and each kind into numbers at "/", whose places decide
 * their meaning.
 */
#include "protocol/ClanPayments.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"

static ClanDonation ClanDonationIn(const std::string& text) {
    enum { Currency, Exp, Tokens, Credit, Price, Values };
    const List<std::string> values = Split(text, "/");
    // A kind with too few values doesn't stop the others: it gets a fixed price in coins. Values
    // beyond the fifth are ignored.
    if (values.Count() < Values) {
        Log::Error("디파인 문서 문파기부값 비어있음");
        return {.Price = 50000, .Brings = {.Exp = 10, .Tokens = 30, .Credit = 10}};
    }
    const auto value = [&](int place) { return ParseNumber<int>(values[place]).value(); };
    // "1/400/120/40/200" costs 200 rubies and brings 400 Exp; any currency but 1 means coins.
    return {.InRubies = value(Currency) == 1,
            .Price = value(Price),
            .Brings = {.Exp = value(Exp), .Tokens = value(Tokens), .Credit = value(Credit)}};
}
List<ClanDonation> ClanDonationsIn(std::string_view list) {
    List<ClanDonation> kinds;
    for (const std::string& kind : Split(list, "|")) kinds.Add(ClanDonationIn(kind));
    return kinds;
}
