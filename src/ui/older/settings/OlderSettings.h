// Where the older settings windows find their options. They number them in their own way, but read and write the same
// fields as the newer settings.
#pragma once

#include "game/Settings.h"

#include <variant>

enum class QuickSetting_Option : int32_t;
enum class QuickSetting_Option2 : int32_t;
enum class QuickSetting_Recovery : int32_t;

namespace OlderSettings {
SettingField FieldOf(QuickSetting_Recovery threshold); // a threshold in percent
SettingField Operation(int item); // whom automatic hunting attacks first; item: a place among BattleTargets

// The value of an option as its row shows it. Some options need more than reading or writing a field.
using AnyOption = std::variant<QuickSetting_Option, QuickSetting_Option2>;
uint32_t ValueOf(AnyOption option);
// Only the mode for fighting other players can refuse: it can't be left at once, and a toast tells so.
void Choose(AnyOption option, uint32_t value);
void ShowPkMode(); // the server has changed the mode for fighting other players

// The values of QuickSetting_Option::BUFF: whether buffs are also used in villages. BuffsWhilePlaying: only after the
// player has pressed something, which shows that he is there.
enum VillageBuffs : uint32_t { NoBuffs, BuffsAlways, BuffsWhilePlaying };
void Send(); // sends the settings to the server, and applies them
} // namespace OlderSettings
