#include "ui/hud/ComesLater.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "game/texts/Words.h"
#include "tables/TextData_ScreenParts.h"
#include "ui/hud/BadgeManager_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ComesLater, Component, FIELDS(As), ACTIONS())

namespace {
constexpr int MostNames = 4; // how many names fit into one message

void Tell(const char* key, const List<std::string>& names) {
    if (names.Empty()) return;
    GameScreen::Toast(GameMain::GetTranslationFile(key, "<NAMES>", ListWithRest(names, MostNames)), true);
}
// Tells the player about these parts, by the titles that the table gives them.
void TellOf(const List<std::string>& parts) {
    List<std::string> buttons, inMenu;
    for (const std::string& part : parts) {
        const auto* row = TextData_ScreenParts::Table().Find(part);
        List<std::string>& titles = part.starts_with("Menu_") ? inMenu : buttons;
        if (row && !row->title.empty() && !titles.Contains(row->title)) titles.Add(row->title);
    }
    Tell("UI.SCREEN.NEW.BUTTON", buttons);
    Tell("UI.SCREEN.NEW.MENU", inMenu);
}
} // namespace

void ComesLater::Look(const SceneObject& screen) {
    const Ref<PC> own = OwnCharacter();
    const bool hasStory = Game().mainQuest && Game().mainQuest->iQuestIndex != 0;
    if (!own || !hasStory) return;
    List<std::string> come;
    for (const Ref<ComesLater>& part : screen.GetComponentsInChildren<ComesLater>(true)) {
        if (!part->IsEnabled()) continue;
        const bool wasAway = part->isAway;
        part->isAway = !TextData_ScreenParts::HasCome(part->As);
        if (part->isAway) {
            part->Object().SetActive(false);
        } else if (wasAway) {
            part->Object().SetActive(true);
            come.Add(part->As);
        }
    }

    // When another character signs in, he isn't told about parts that he has had for a long time.
    static std::string seenBy;
    if (seenBy == own->userName) TellOf(come);
    seenBy = own->userName;
    // A part that appears may have had a red dot all the time.
    if (const auto badges = come.Empty() ? nullptr : Badges()) badges->LookAtAll();
}

void ComesLater::NeverShow(const Ref<SceneObject>& part) {
    part->SetActive(false);
    if (const Ref<ComesLater> later = part->GetComponent<ComesLater>()) later->SetEnabled(false);
}
