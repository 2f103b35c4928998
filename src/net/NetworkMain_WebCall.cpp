/*
 * Posts form fields to a page under strWebURL in a routine that can hold an input lock while it
 * waits, then logs the answer and any nonzero result.
 */
#include "net/NetworkMain.h"

#include "boot/DEFINE_URL.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "net/Requests.h"

void NetworkMain::GetRankData_Web(int stype, int type) {
    WebCall("rank", stype, type,
            {{"group_num", std::to_string(Game().myChannel)},
             {"stype", std::to_string(stype)},
             {"type", std::to_string(type)},
             {"cunique", std::to_string(Game()._PlayData->_CharUnique)}},
            UILock::None);
}

void NetworkMain::WebCall(const std::string& strPage, int, int, const Dictionary<std::string, std::string>& dic,
                          UILock reason) {
    Start(_WebCall(strPage, dic, reason));
}

// Nothing shows the ranking yet: an answer ends the lock and stands in the log.
Routine NetworkMain::_WebCall(std::string strPage, Dictionary<std::string, std::string> dic, UILock reason) {
    std::optional<InputLock> waiting;
    // None means no lock here, although an InputLock made with None would lock the input.
    if (reason != UILock::None) waiting.emplace(reason, *this);
    std::vector<HttpField> form;
    for (const auto& [name, value] : dic) form.push_back({name, value});
    auto request = Http::Post(DEFINE_URL::strWebURL + strPage, std::move(form));
    co_await Done(request);
    // Frees the input as soon as the request is done, whether it has failed or not.
    waiting.reset();
    Log::Info(request->HasFailed() ? request->Error() : request->Body());
    // Without a number in "result" the value is -9999, so such an answer is logged as failed.
    int result = Json::Parse(request->Body())["result"].Int(-9999);
    if (result != 0) Log::Info("{} failed : {}", strPage, result);
}
