// Where the older settings windows find their options. They know them by numbers of their own; what the game goes by
// are the same fields that the newer settings change.
#pragma once

#include "game/Settings.h"

#include <variant>

enum class QuickSetting_Option : int32_t;
enum class QuickSetting_Option2 : int32_t;
enum class QuickSetting_Recovery : int32_t;

namespace OlderSettings {
SettingField FieldOf(QuickSetting_Option option);
SettingField FieldOf(QuickSetting_Option2 option);
SettingField FieldOf(QuickSetting_Recovery threshold); // in percent
SettingField Volume(int row);                          // music, effects, alarms; in percent
SettingField SoundSwitch(int row);
SettingField Operation(int item);                 // whom automatic hunting attacks first, by rows of a window
constexpr int Operations = 6, QuestOpponents = 4; // how many rows; the one of a quest's opponents

int Held(int item); // how many of a potion there are

// What the rows of both lists show and do: some options are no plain fields.
using AnyOption = std::variant<QuickSetting_Option, QuickSetting_Option2>;
uint32_t ValueOf(AnyOption option);
void Choose(AnyOption option, uint32_t value);
void ShowPkMode(); // the server has changed it

// The values of QuickSetting_Option::BUFF: whether buffs are used in villages. The last is only after a press, which
// tells that somebody plays.
enum VillageBuffs : uint32_t { NoBuffs, BuffsAlways, BuffsWhilePlaying };
void Send(); // to the server; what depends on them follows
} // namespace OlderSettings
