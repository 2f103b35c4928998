/*
 * Fetches rankings from the web service and keeps the last good answer for each WebRankType.
 * GetRankData_Web starts WebCall as a routine, whose callback hands a good answer to
 * GetDataResult, which stores it and then fires Came. An answer for a character who is no longer
 * the current one is dropped.
 */
#include "requests/WebRankings.h"

#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Routine.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "net/DEFINE_URL.h"
#include "requests/NetworkMain.h"

// Posts a form to a page of the web service, and calls `answered` with the answer, or with nothing when that fails. The
// input isn't locked.
static Routine WebCall(std::string page, std::vector<HttpField> form, std::function<void(const Json&)> answered) {
    // The page, form and callback are parameters by value because the routine outlives the call
    // that started it and needs them after the wait.
    auto request = Http::Post(DEFINE_URL::strWebURL + page, std::move(form));
    co_await Done(request);
    if (request->HasFailed()) {
        Log::Error("{}: {}", page, request->Error());
        co_return answered(Json());
    }
    const Json answer = Json::Parse(request->Body());
    // Without a usable result the value is -1, which counts as a failure like any other number but
    // 0.
    const int result = answer["result"].Int(-1);
    if (result != 0) Log::Error("{}: {}", page, result);
    answered(result == 0 ? answer : Json());
}

void WebRankings::GetRankData_Web(enum_RankingType stype, WebRankType type) {
    constexpr float HalfAMinute = 30;
    // try_emplace leaves an existing entry alone, so the time of an earlier request still counts.
    Freshness& fresh = requested.try_emplace(type, HalfAMinute).first->second;
    if (DEFINE_URL::strWebURL.empty() || !fresh.IsOver()) return;
    // The time runs from the request, not from the answer, so calls made while one is under way
    // send nothing.
    fresh.Begin();
    const uint32_t own = Game()._PlayData->CharUnique;
    std::vector<HttpField> form{{"group_num", std::to_string(Game().myChannel)},
                                {"stype", std::to_string(static_cast<int>(stype))},
                                {"type", std::to_string(static_cast<int>(type))},
                                {"cunique", std::to_string(own)}};
    Game().networkMain->Start(WebCall("rank", std::move(form), [type, own](const Json& answer) {
        // WebCall passes an empty Json for a failed connection as well as for a bad result.
        if (answer.IsNone()) requested.erase(type); // after a failure, the next visit asks again
        if (!answer.IsNone() && own == Game()._PlayData->CharUnique) GetDataResult(type, answer);
    }));
}

// In the answer, all values are texts.
void WebRankings::GetDataResult(WebRankType type, const Json& answer) {
    WebRanking ranking;
    const Json own = answer["myinfo"], list = answer["list"];
    ranking.Score = own["score"].Int();
    ranking.Kills = own["kill"].Int();
    ranking.Deaths = own["death"].Int();
    // Read as Long because an unsigned time above 2147483647 wouldn't fit an int.
    ranking.DecisionRankTimeStamp = static_cast<uint32_t>(answer["rankinit"].Long());
    for (int i = 0; i < list.Count(); ++i) {
        const Json row = list[i];
        ranking.Ranks.Add({.CharUnique = static_cast<uint32_t>(row["cunique"].Long()),
                           .Place = row["rank"].Int(),
                           .Gained = row["f_width"].Int(),
                           .Job = row["cjob"].Int(),
                           .Side = row["camp"].Int(),
                           .ClanMark = row["gsymbol_idx"].Int(),
                           .Name = row["cname"].Text(),
                           .Clan = row["gname"].Text(),
                           .Score = row["score"].Int(),
                           .Kills = row["kill"].Int(),
                           .Deaths = row["death"].Int()});
    }
    // Stored before Came fires, so that its handlers already find the new ranking through Known.
    known.Set(type, std::move(ranking));
    Came.Fire(type);
}

void WebRankings::Forget() {
    known.Clear();
    requested.clear();
}
