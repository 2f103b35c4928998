// The own character has reached a new level: what changes, and how the player is told.
#include "handlers/items/ItemPackets.h"

#include "game/MyCharacterEffect.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "map/PostProcessManage.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/World.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "ui/character/CelebrationResult.h"
#include "ui/chat/TellInChat.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartOfScreen.h"
#include "world/PC.h"
#include "world/PlayerTitle.h"
#include "world/field/FieldObjectManage.h"

#include <set>
#include <utility>

namespace {
void TellLevelInChat(int level) {
    const std::string title = Words("SYSTEM.UP.LEVEL");
    if (title.empty()) return;
    const std::string amount =
        GameMain::GetTranslationFile("SYSTEM.UP.AMOUNT.LEVEL", "#", LevelOfPlayerText(level, PlayerLevel::Named));
    TellInChat(enum_ChatType::System, TextColours::RichTextColor(enum_TextColor::White, title) +
                                          TextColours::RichTextColor(enum_TextColor::Level, amount));
}

void ShowLevelPopUp(const _TextData_LevelPopUp& row) {
    using enum _TextData_LevelPopUp::Kind;
    UIManager& windows = *UIManager::instance;
    if (row.iType == Window) windows.ConfirmWin_LevelPopup(row.iIndex);
    if (row.iType == Hint)
        windows.SimpleAlarmManager_->TellNews(Words("TextData.LevelPopUp.Message." + std::to_string(row.iIndex)));
}
void ShowLevelPopUps(int level) {
    const auto* rows = TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelList.Find(level);
    if (!rows) return;
    for (const _TextData_LevelPopUp* row : *rows) ShowLevelPopUp(*row);
}
// Shows what the new levels have opened. The player can gain several levels at once; they are shown in their order.
void TellWhatOpened(int before, int level) {
    std::set<int> reached;
    for (const auto& [at, rows] : TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelList)
        if (at > before && at <= level) reached.insert(at);
    for (int at : reached) ShowLevelPopUps(at);
}

void Celebrate(const Ref<PC>& own, int level) {
    const bool isSeen = ShowLevelUp(own, level);
    TellLevelInChat(level);
    if (!isSeen) return;
    Game().After("LevelUpBeat", 0, [] { // starts in the next frame, because this one already has much to do
        if (const auto& lens = Game()._PostProcessManage) lens->Beat(0.1f, 2, 1.4f);
    });
}
// Offers the player to spend his stat points.
void OfferPoints(int level) {
    if (Game()._PlayData->_Stat.BonusStatPoint() <= 0) return;
    if (const auto word = PartOfScreen<CelebrationResult>()) word->Open(level);
}
} // namespace

// The main screen celebrates at once, and the level rises a moment later. The message names who has risen: the own
// character, so no distance is added. If a server names another one, the moment lasts longer the farther away he is.
void ItemPackets::ReceiveLevelUp(const SP_LevelUp& packet) {
    constexpr float BeforeInField = 0.1f, Usual = 0.6f; // seconds
    float delay = BeforeInField;
    const Ref<PC> own = OwnCharacter();
    const Ref<Character> risen = FindCharacter(packet._TargetFieldUnique);
    if (own && risen && own->centerPos && risen->centerPos) delay = Usual + FlightTime(*risen, *own);
    Game().After("LevelUp", delay, [level = int{packet.iLevel}] { Game().networkProcess->LevelUp_New(level); });
    if (const auto screen = MainScreen()) screen->LevelUp();
}

void ItemPackets::LevelUp_New(int level) {
    GameMain& game = Game();
    const Ref<PC> own = OwnCharacter();
    if (!own || own->level >= level) return;
    const int before = std::exchange(own->level, level);
    if (own->myunghoindex < TitlesOfLevels::Last) SetTitle(*own, TitlesOfLevels::At(level));
    game._PlayData->_Stat._expPoint = 0;
    Celebrate(own, level);
    News::Tell(Refresh::Level);
    News::Tell(Refresh::Stats);
    game.After("NewlyWearable", 0, [] { News::Tell(Refresh::Items); });
    TellWhatOpened(before, level);
    OfferPoints(level);
}

static const Receives<&ItemPackets::ReceiveLevelUp> levelUpMessages;
