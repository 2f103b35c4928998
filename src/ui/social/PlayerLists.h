// What lists of other players do alike.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;
enum class PCJob : int32_t;
enum class PCPartisan_2914K : int32_t;

namespace PlayerLists {
// "↑3" in green, "↓3" in red; the given text in white when nothing has changed.
void ShowChange(const Ref<Text>& label, int64_t change, const char* none);
std::string PlacesGained(int places);                      // "▲2" in green, "▼3" in red, "-" for none
std::string ClanOr(bool hasClan, const std::string& name); // says so when there is none
std::string OwnClan();
PCJob JobNumbered(uint32_t number); // as packed records hold it; the first one for an unknown number
void ShowJob(const Ref<Image>& picture, PCJob job);
void ShowStanding(const Ref<Image>& picture, int pkGrade); // hidden for most people
void PaintSide(const Ref<Text>& label, PCPartisan_2914K side);
bool MayWarp(); // tells the player why not
} // namespace PlayerLists
