// What the buttons and marks of the older quest window say.
#pragma once

namespace OlderQuestTexts {
constexpr const char *Over = "UI.REQUEST.PROGRESS.1", *UnderWay = "UI.REQUEST.PROGRESS.2",
                     *Claim = "UI.REQUEST.PROGRESS.3", *Move = "UI.REQUEST.PROGRESS.4",
                     *Accept = "UI.REQUEST.PROGRESS.5", *GiveUp = "UI.REQUEST.PROGRESS.6";
constexpr const char* Again = "UI.REQUEST.PROGRESS.AGAIN"; // the player can read the quest's talks once more
} // namespace OlderQuestTexts
