// Texts and pictures that look the same in all lists of other players, and of clans.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "game/texts/CountTexts.h"

class Image;
class SceneObject;
class Text;
struct Sprite;
enum class PCJob : int32_t;
enum class PCPartisan_2914K : int32_t;
struct stMunpaSymbolInfo;

namespace PlayerLists {
// Somebody in a list of friends, members of the clan, villains and the like.
struct Person {
    std::string Name;
    bool IsThere = false; // he is in the game
    uint32_t Left = 0;    // when he has left it, in server time
};
// A list's own words for whether he is in the game.
struct StateWords {
    const char* There = nullptr;                    // the key of the text that he is
    std::string (*Left)(uint32_t logout) = nullptr; // since when he has left
    std::string Before;                             // what else stands in front of it
};
// His name, and whether he is in the game, in all such lists. So whoever isn't there can look the same everywhere.
// state: none where the list doesn't tell it
void ShowPerson(const Person& who, const Ref<Text>& name, const Ref<Text>& state = nullptr,
                const StateWords& words = {});
// Whose row it is: a character or a clan, by its number or, where the list doesn't tell that, by its name.
struct RowOwner {
    uint32_t Character = 0, Clan = 0;
    std::string Name = {}, ClanName = {};
    bool IsPlayer = false; // the list has found out by itself, or its rows are servers or armies
};
// Marks the player's own row, or that of his clan, in all lists. mark: with look=own-ground in the layout
void MarkOwn(const Ref<SceneObject>& mark, const RowOwner& whose);
// The place in a row of a ranking, in all windows: as PlaceText writes it; "-" for who has none.
void ShowPlace(const Ref<Text>& label, int64_t place, PlaceAs as = PlaceAs::Number);
// The same on a disc, which is a medal for the first three, as in the ranking of clans.
void ShowPlaceOnMedal(const Ref<Text>& label, const Ref<Image>& disc, int64_t place);
// What fights between players bring: the places of their ranking, and beside them the benefit, a line for each of
// FightRanks. last: the last place of which the window tells; 0 if it tells of all
void ShowBenefits(const List<Ref<Text>>& places, const List<Ref<Text>>& benefits, int last = 0);
// "↑3" in green, "↓3" in red; the given text in white when nothing has changed.
void ShowChange(const Ref<Text>& label, int64_t change, const char* none);
std::string PlacesGained(int places); // "▲2" in green, "▼3" in red, "-" for none; WebRank::New: "신규"
std::string ClanOr(bool hasClan, const std::string& name); // the clan's name, or that he has no clan
std::string OwnClan();
// Somebody's face, and his name as he has typed it, wherever a player's face is shown. label: none where his name
// stands elsewhere. UISprites::GetCharProfileImage has the faces of all but the player's own corner of the main screen.
void ShowFace(const Ref<Image>& picture, const std::shared_ptr<Sprite>& face, const std::string& name,
              const Ref<Text>& label);
void ShowJob(const Ref<Image>& picture, PCJob job);
std::string Sex(int sex);                                  // "남" or "여", for a PCSex
void ShowStanding(const Ref<Image>& picture, int pkGrade); // hidden for most people, whose grade has no picture
// The colour of a faction, for the names of its players and clans, and for its mark.
void PaintSide(const Ref<Text>& label, PCPartisan_2914K side);
Color ColourOfSide(PCPartisan_2914K side);
// The mark of a clan. Whoever has none shows nothing.
void ShowClanMark(bool hasClan, const stMunpaSymbolInfo& mark, const Ref<Image>& symbol, const Ref<Image>& background);
void ShowClanMark(const Ref<Image>& icon, int mark); // where only one picture fits; mark: a NumberOfMark, 0 for none
} // namespace PlayerLists
