// Changes the state of the game in this client alone, for developers who try what follows from it.
#include "tools/debug/DeveloperTests.h"

#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/WordBits.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"

// --- Rules and windows

// Changes between the older and the newer rules of training centres.
static void DefineChange(TestPage& page) {
    bool& isNew = TextDataHolder::GetTextData_Define()._bUseTranningReNewAll;
    isNew = !isNew;
    page.Tell(fmt::format("_bUseTranningReNewAll: {}", isNew));
}

// Hides or shows a window, as the server can do. The numbers: an enum_UI_HIDE, and 0 to hide it.
static void Emergency_Block_UI_Test(TestPage& page) {
    Game().Emergency_Block_UI(static_cast<uint32_t>(page.Number(0)), static_cast<uint32_t>(page.Number(1)));
    List<std::string> all;
    for (const auto& [window, isHidden] : Game().dic_HideUI)
        all.Add(fmt::format("{} / {}", EnumName(window), isHidden ? "True" : "False"));
    page.Tell(Join(all, ", "));
}

// --- What happens for the first time: a number on this device has a bit for each. The boss map keeps its own as 0
// or 1.

namespace {
enum class PlayerPrefabsFirstCheckBit : int {
    BossAreaTutorial = 0,
    BossAreaTutorial_BuyTicket = 1,
    BossAreaTutorial_5 = 5,
    BossAreaTutorial_7 = 7,
    BossAreaTutorial_8 = 8,
    BossAreaTutorial_13 = 13
};
constexpr PlayerPrefabsFirstCheckBit FirstChecks[] = {
    PlayerPrefabsFirstCheckBit::BossAreaTutorial,   PlayerPrefabsFirstCheckBit::BossAreaTutorial_BuyTicket,
    PlayerPrefabsFirstCheckBit::BossAreaTutorial_5, PlayerPrefabsFirstCheckBit::BossAreaTutorial_7,
    PlayerPrefabsFirstCheckBit::BossAreaTutorial_8, PlayerPrefabsFirstCheckBit::BossAreaTutorial_13};
constexpr const char* FirstChecksKey = "PlayerPrefabsFirstCheckBit";

bool IsFirstCheck(PlayerPrefabsFirstCheckBit check) {
    return std::ranges::find(FirstChecks, check) != std::end(FirstChecks);
}
uint32_t GetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit check, int word) {
    return IsFirstCheck(check) ? GetOut_InBits(static_cast<uint32_t>(word), 1, ToInt(check)) : 0;
}
uint32_t GetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit check) {
    return GetPlayerPrefabsFirshCheckBit(check, Preferences().GetInt(FirstChecksKey));
}
void SetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit check, uint32_t value) {
    if (!IsFirstCheck(check)) return;
    const auto word = static_cast<uint32_t>(Preferences().GetInt(FirstChecksKey));
    const auto changed = static_cast<int>(SetSettingVar_InBits(word, value & 1, ToInt(check), 1));
    GameMain::SetPlayerPrefs(FirstChecksKey, changed);
    Log::Info("{}", changed);
}
} // namespace

// The numbers: the bit, and its value.
static void Test_SetPlayerPrefabsFirshCheckBit(TestPage& page) {
    SetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit{page.Number(0)}, static_cast<uint32_t>(page.Number(1)));
}
// The bits of the first number, or if that is 0, of what the device keeps.
static void TestGetPlayerPrefabsFirshCheckBit(TestPage& page) {
    const int word = page.Number(0);
    List<std::string> all;
    for (const PlayerPrefabsFirstCheckBit check : FirstChecks)
        all.Add(
            fmt::format("{}: {}", ToInt(check),
                        word != 0 ? GetPlayerPrefabsFirshCheckBit(check, word) : GetPlayerPrefabsFirshCheckBit(check)));
    page.Tell(Join(all, ", "));
}

// --- Others

// Frames the chosen cell of a book as a complete entry.
static void CompleteChosen() {
    const Ref<SceneObject> chosen = UIManager::instance->Image_Select_DogamItem;
    if (chosen) UIManager::instance->Complete_DogamItem(chosen->Parent());
}

// An example of texts with places.
static void CustomRichText(TestPage& page) {
    std::string text = "<title=춘향전>, <author=미상>, <year=18>";
    for (const char* key : {"year", "author", "title"})
        text = GameMain::RegaxReplace(text, key, [](const std::string& inside) { return "치환될값" + inside; });
    fmt::print("{}\n", text);
    page.Tell(text);
}

static const DeveloperTests state("StateTests", {{"수련장 규칙 바꾸기", DefineChange},
                                                 {"창 숨기기 (번호, 0)", Emergency_Block_UI_Test},
                                                 {"첫 안내 쓰기", Test_SetPlayerPrefabsFirshCheckBit},
                                                 {"첫 안내 읽기", TestGetPlayerPrefabsFirshCheckBit},
                                                 {"도감 완성 칸", CompleteChosen},
                                                 {"글 바꾸기", CustomRichText},
                                                 {"검은 화면 뒤에서 맵 열기", [] { Game().MapLoadProcess(); }}});
