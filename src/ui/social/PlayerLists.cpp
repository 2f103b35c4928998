/*
 * Turns plain values about players and clans into the texts, colours and pictures of a list's row.
 * The functions keep nothing between calls: a window passes its labels and images with the values,
 * and gets them filled, coloured or hidden. What belongs to the player himself, such as his number
 * and his clan, is looked up at the moment of the call. Because rows may be filled again for
 * somebody else, the functions also write the plain state, such as white or hidden, and not only
 * the special one.
 */
#include "ui/social/PlayerLists.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/records/AppliedStates.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PkGrades.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/FightRanks.h"
#include "requests/WebRankings.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// A list that passes a state label must also set both There and Left in words: they are null by
// default, and the one that fits who.IsThere is used without a test.
void PlayerLists::ShowPerson(const Person& who, const Ref<Text>& name, const Ref<Text>& state,
                             const StateWords& words) {
    name->SetText(PlayerText(who.Name));
    if (state) state->SetText(words.Before + (who.IsThere ? Words(words.There) : words.Left(who.Left)));
}

// The surest sign decides alone: with a character number the names aren't looked at, and a clan
// number comes before them too. Only a row without either number is compared by name. An empty
// ClanName skips the look at the player's clan, so it can't match a clan whose name is empty as
// well.
static bool IsOwnRow(const PlayerLists::RowOwner& whose) {
    if (whose.Character != 0) return whose.Character == Game()._PlayData->CharUnique;
    if (whose.Clan != 0) return IsOwnClan(whose.Clan);
    const auto clan = whose.ClanName.empty() ? nullptr : OwnClanInfo();
    return whose.IsPlayer || IsOwnName(whose.Name) || (clan && clan->MunpaName == whose.ClanName);
}
void PlayerLists::MarkOwn(const Ref<SceneObject>& mark, const RowOwner& whose) {
    ShowPart(mark, IsOwnRow(whose));
}

void PlayerLists::ShowPlace(const Ref<Text>& label, int64_t place, PlaceAs as) {
    WriteText(label, place < 1 ? NoneText : PlaceText(place, as));
}
void PlayerLists::ShowPlaceOnMedal(const Ref<Text>& label, const Ref<Image>& disc, int64_t place) {
    static constexpr Color Medals[]{{1, 1, 0.84f, 1}, {0.75f, 0.75f, 0.75f, 1}, {0.38f, 0.27f, 0.22f, 1}};
    static constexpr Color OnBrightMedal{0.13f, 0.08f, 0.05f, 1};
    // The test of the range also guards the index: place 1 takes Medals[0] and place 3 takes
    // Medals[2], while 0 or 4 makes the disc transparent. The third medal is dark enough for the
    // white digits.
    disc->SetColor(place >= 1 && place <= 3 ? Medals[place - 1] : Color::White.WithAlpha(0));
    label->SetColor(place == 1 || place == 2 ? OnBrightMedal : Color::White);
    ShowPlace(label, place);
}
void PlayerLists::ShowBenefits(const List<Ref<Text>>& places, const List<Ref<Text>>& benefits, int last) {
    int line = 0;
    // A step ends one place before the next one begins, and the last step ends at the given last
    // place. If steps began at 1, 2 and 4, and last were 10, the lines would cover 1 to 1, 2 to 3
    // and 4 to 10. Both lists of labels need at least as many entries as FightRanks.
    for (const FightRank* step = std::begin(FightRanks); step != std::end(FightRanks); ++step, ++line) {
        const FightRank* next = step + 1;
        places[line]->SetText(PlacesInWords(step->First, next == std::end(FightRanks) ? last : next->First - 1));
        benefits[line]->SetText(TextManage::PVPRankRecive(step->First));
    }
}
void PlayerLists::ShowChange(const Ref<Text>& label, int64_t change, const char* none) {
    if (change == 0) {
        label->SetText(none);
        return label->SetColor(Color::White);
    }
    // The arrow already carries the sign, so the number is written without it: -3 gives the arrow
    // for a fall and the amount 3.
    label->SetText(ChangeArrow(change, ArrowIn::Rankings) + Amount(std::abs(change)));
    label->SetColor(TextColours::OfState(change > 0));
}

std::string PlayerLists::ClanOr(bool hasClan, const std::string& name) {
    return hasClan ? ClanText(name) : Words("UI.RANKING.MUNPA_UNFOUND");
}
std::string PlayerLists::PlacesGained(int places) {
    if (places == 0) return ArrowAmount(0);
    // This is a marker and not a number of places, so it must be caught before the sign is looked
    // at.
    if (places == WebRank::New)
        return TextColours::RichTextColor(TextColours::Gained, Words("KillingRankContainer.New"));
    return TextColours::RichTextColor(places > 0 ? TextColours::Gained : TextColours::Fallen, ArrowAmount(places));
}
// Having no record of a clan and having one with the number 0 both count as having no clan.
std::string PlayerLists::OwnClan() {
    const auto clan = OwnClanInfo();
    return clan ? ClanOr(clan->MunpaUnique != 0, clan->MunpaName) : ClanOr(false, "");
}

void PlayerLists::ShowFace(const Ref<Image>& picture, const std::shared_ptr<Sprite>& face, const std::string& name,
                           const Ref<Text>& label) {
    if (picture) picture->SetSprite(face);
    WriteText(label, PlayerText(name));
}
void PlayerLists::ShowJob(const Ref<Image>& picture, PCJob job) {
    picture->SetSprite(UIManager::instance->GetSprite(Game().GetJobIcon(job), AtlasType::BundleUIAtlas));
}
std::string PlayerLists::Sex(int sex) {
    return Words(sex == ToInt(PCSex::Woman) ? "UI.CHARINFO.SEX.WOMAN.NO.BRACKET" : "UI.CHARINFO.SEX.MAN.NO.BRACKET");
}
void PlayerLists::ShowStanding(const Ref<Image>& picture, int pkGrade) {
    const std::string icon = PkGrades::GetBasePkGradeICon(pkGrade);
    // The picture is hidden or shown on each call, so a row that had an icon before doesn't keep
    // it for somebody without one.
    ShowPart(picture, !icon.empty());
    if (!icon.empty()) picture->SetSprite(UIManager::instance->GetSprite(icon, AtlasType::BundleIconAtlas));
}
static enum_TextColor ColorOf(PCPartisan_2914K side) {
    switch (side) {
    case PCPartisan_2914K::Jeongpa: return enum_TextColor::Jeongpa;
    case PCPartisan_2914K::Sapa: return enum_TextColor::SaPa;
    default: return enum_TextColor::White;
    }
}
void PlayerLists::PaintSide(const Ref<Text>& label, PCPartisan_2914K side) {
    TextColours::SetTextColor(ColorOf(side), label);
}
Color PlayerLists::ColourOfSide(PCPartisan_2914K side) {
    return TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(ColorOf(side)));
}

void PlayerLists::ShowClanMark(bool hasClan, const stMunpaSymbolInfo& mark, const Ref<Image>& symbol,
                               const Ref<Image>& background) {
    ShowPart(symbol, hasClan);
    ShowPart(background, hasClan);
    if (hasClan) Game().SetMunpaIcon(mark, symbol, background);
}
// A mark for which there is no sprite hides the icon, so the caller needn't test for 0 first.
void PlayerLists::ShowClanMark(const Ref<Image>& icon, int mark) {
    const auto sprite = UIManager::instance->GetMunpaIcon(mark);
    ShowPart(icon, sprite != nullptr);
    if (icon) icon->SetSprite(sprite);
}
