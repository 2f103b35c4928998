// Numbers as the windows write them. A number always has its name before it or its unit behind it.
//
//     Text_Goal->SetText(CountText(Words("UI.QUEST.KILLS"), kills, needed));     "처치 (2/6)"
//     Text_Chance->SetText(NamedText(Words("UI.CHANCE"), ChanceText(0.7)));      "성공 확률 : 70%"
//
// For the value of a stat call StatAmount ("+ 12%", Words.h), for a price PriceLook, for a time TimeTexts. The units
// behind numbers, such as "개" or "단계", are the texts UI.UNIT.
#pragma once

#include "engine/Numbers.h"

enum class enum_CostType : int32_t;

// "1,200": experience, in all windows: that of players, skills, guardians and clans
std::string ExpText(int64_t exp);
std::string ExpText(int64_t now, int64_t needed); // "1,200 / 5,000": of what the next level or a try needs
// How exactly a window writes a percentage.
struct Decimals {
    int Most = 2;
    bool All = false;      // zeros at the end, too: "12.50%"
    bool IsCutOff = false; // the rest is cut off, not rounded
};
// "12.3457%": experience as a part of a level. part: of 1, as in the next one
std::string ExpPartText(double part, Decimals decimals);
// "12.5%": a chance. What is possible never reads "0%", but has as many decimal places as it takes
std::string ChanceText(double part, Decimals decimals = {});
// "20.00%": how much of a book, a collection and the like is done; beside a count ShowCollected (GoalBar.h) writes it
std::string ProgressText(double part, Decimals decimals = {.All = true});
inline constexpr Decimals WholePercent{.Most = 0, .IsCutOff = true}; // 12.7% is "12%"
// The same in a text that has the sign itself, behind the place for the number: "성공 확률은 <PERCENT>%입니다."
std::string ChanceInText(const std::string& text, std::string_view place, double part, Decimals decimals = {});
// How a number stands beside the whole that it belongs to, in all windows. Wide: "3 / 10"; Tight: "3/10", where there
// is little room; OneBlank: "3/ 10", only for daily dungeons; Grouped: great numbers have separators, "1,200 / 5,000".
// Brackets around it are up to the window.
enum class OutOf { Wide, Tight, OneBlank, WideGrouped, TightGrouped };
std::string OutOfText(int64_t part, int64_t whole, OutOf form = OutOf::Wide);
std::string OutOfText(const std::string& part, const std::string& whole, OutOf form = OutOf::Wide);
// How far a goal has come, wherever something is counted: quests, missions, events, collections. So what is complete
// can look the same everywhere.
std::string GoalCountText(int64_t now, int64_t all, OutOf form);
std::string GoalCountText(int64_t now, int64_t all); // the same behind the text of a goal: " ( 2 / 6 )"
std::string CountText(int64_t now, int64_t all);     // the same behind a name: "(2/1,200)"
std::string CountText(const std::string& name, int64_t now, int64_t all);
// "12 / 120": how much of a limited number is taken, wherever there is one: places in the bag, friends, members of a
// clan. So what is full can look the same everywhere.
std::string PlacesText(int64_t taken, int64_t places, OutOf form = OutOf::Wide);
// "3 / 5": how often something can still be done, in all windows: entries, draws, throws, gifts, changes. So the last
// time can look the same everywhere. The second one fills a text with places for both: "남은 입장 횟수 {0}/{1}"
std::string TimesLeftText(int64_t left, int64_t ofAll, OutOf form = OutOf::Wide);
std::string TimesLeftText(int64_t left, int64_t ofAll, const std::string& text);
std::string TimesLeftText(int64_t left); // the same for texts with a place for it: "남은 횟수 <COUNT>회"
// "3개": how many things of a kind. unit: the key of the word behind the number
std::string PiecesText(int64_t count, const std::string& unit = "SYSTEM.BASIC.TYPE.CNT.2");
std::string PiecesText(const std::string& name, int64_t count); // "짚신 3개"
// "1,200": the same for texts with a place for it, such as "부적 <COUNT>장", and beside a picture of the thing
std::string PiecesInText(int64_t count);
std::string HeldPiecesText(int64_t held); // "보유 3개": how many pieces of it the player has
// "1,200명": how many people there are, in all windows: of clans, armies and raids, and those who wait. unit: the key
// of the word behind the number
std::string PeopleText(int64_t count, const std::string& unit);
std::string PeopleText(int64_t count); // the same for texts with a place for it: "문파원 최대 <COUNT>명"
std::string SpareText(int64_t spare);  // "여분 2": pieces that can be spared, because one always stays; empty for 0
// "Lv.20", for labels; in a sentence write "20레벨". A few labels have a form of their own: "Lv. 20", "Lv.03", "Lv3"
enum class LevelForm { Usual, Spaced, TwoDigits, Short };
std::string LevelText(int64_t level, LevelForm form = LevelForm::Usual);
// The level of the player that something asks for, in all windows, messages and questions: "30", within words that say
// what it is.
std::string NeededLevelText(int64_t level);
std::string NeededLevelLine(int64_t level); // "필요 레벨 : 30", where no other words stand; "-" in place of 0
// The same beside a padlock: "Lv.30", "30레벨", "레벨 제한 30", "필요 레벨 : 30".
enum class LockOn { Others, Tablets, Relics, Fortune };
std::string OpensAtText(int level, LockOn what = LockOn::Others);
// A monster's level: "Lv.20", red when it is above the player's; behind a word of the book only "20".
enum class MonsterLevel { Alone, InBook };
std::string LevelOfMonsterText(int level, MonsterLevel stands = MonsterLevel::Alone);
// A player's level, the own one, too, in all windows: "Lv.20", or "20" where a word or a heading says what it is. The
// levels that things and places ask for are written by it.
enum class PlayerLevel { Alone, Named };
std::string LevelOfPlayerText(int64_t level, PlayerLevel stands = PlayerLevel::Alone);
// The level that a place asks for or recommends, in all windows: "20", or "Lv.20" where no word says what it is.
enum class PlaceLevel { Named, Alone };
std::string LevelOfPlaceText(int level, PlaceLevel stands = PlaceLevel::Named);
// How far a thing is enhanced: "+10", "+10 환도". Step 0 isn't written, unless the text is about the steps themselves.
enum class AtZero { Nothing, Plus0 };
std::string PlusText(int64_t step, AtZero zero = AtZero::Nothing);
std::string PlusText(int64_t step, const std::string& name, AtZero zero = AtZero::Nothing);
std::string WidePlusText(int64_t step); // "+ 10": the same above the stats that an enhancement changes
std::string StepInText(int64_t step);   // "10": the same for texts that have the sign themselves, or a word for it
std::string PlusInPackage(int64_t step, const std::string& name); // "10+ 환도": what packages of the cash shop hold
std::string LifeText(int64_t now, int64_t most);                  // "1,200 / 5,000": life, and energy
// "46%": how much life is left, of bosses and buildings. part: of 1, as FillLifeBar takes it
std::string LifePartText(float part, int decimals = 0);
// "87.5%": how full the bag is by weight, and the storage. part: of 1; the older windows have two decimals: "87.50%"
enum class WeightIn { Window, OlderWindow };
std::string WeightText(float part, WeightIn window = WeightIn::Window);
std::string ItemWeightText(int64_t weight); // "12": how heavy a thing is, or several of it
// "1,200": a score, what somebody has contributed, the points of his standing, or how often he has won, fallen or been
// sent into exile, in all windows: rankings, dungeons, sieges, events, clans. unit: the key of the word behind the
// number, such as "점"
std::string ScoreText(const NumberValue& score);
std::string ScoreText(const NumberValue& score, const std::string& unit);
std::string ShareOfHarmText(const NumberValue& percent); // "12.5%": how much of the harm to a raid's boss he has done
// "1,200": points that the player hasn't spent yet, in all windows and questions: of stats, skills, awakening and
// meditation, also those of a training centre; never below 0
std::string UnspentPointsText(int64_t points);
std::string CombatPowerText(int64_t power);  // "12,345": the combat power of somebody
std::string PowerOfPlaceText(int64_t power); // the same that a place asks for or recommends, in all windows
// "3위": the place in a ranking, or "3" where a heading or the words around it say what it is. A label that may have no
// place to show: PlayerLists::ShowPlace
enum class PlaceAs { Number, Words };
std::string PlaceText(int64_t rank, PlaceAs as = PlaceAs::Words);
std::string PlacesOfReward(int first, int last); // "1 - 3", "4": which places get a reward
// "3위", "4 ~ 10위", "11위 이하": places that bring the same; last: 0 if all that follow do.
std::string PlacesInWords(int first, int last);
// "12.5m": how far away somebody or something is, in all windows; without decimals for the ranges in the settings. A
// tile counts as a metre.
std::string MetresText(const NumberValue& tiles, int decimals = 1);
// "12.3MB": how large a download is; the second for texts that have the unit themselves: "[#MB / $MB]"
std::string SizeText(float megabytes);
std::string SizeInText(float megabytes);
// "12,345": a sum of money, in all windows: what somebody gets or gives, bids, taxes, and what is saved. Prices and
// what somebody has are written by it, too (see PriceLook.h), so a form for one currency alone has its place here.
// currency: Null for what enum_CostType lacks, such as tokens, pieces of tablets and real money
std::string MoneyText(int64_t sum, enum_CostType currency);
// "엽전 12,345": behind the name of its currency. sum: MoneyText, or as PriceLook writes it
std::string MoneyText(const std::string& currency, const std::string& sum);
// "12": how many things lie there, in the corner of every item's icon; "1만" from 10,001 on, and nothing for 0. The
// older icons write each digit, and so do those of pieces, such as tablets and stones, also 0. Sums of money aren't
// things: see MoneyInCorner
enum class CornerOf { Icon, OlderIcon, Piece };
std::string CountInCorner(int64_t count, CornerOf icon = CornerOf::Icon);
// "1만": a sum of money, in the corner of its icon, on older icons too. Each kind of icon keeps the form that players
// know from it. Whole: as a number of things, "9,999" and "1만". Plain, on icons that SetDirectly_Goods fills: "9999"
// without a comma, and "1만". All: "12,345", in the older calendar
enum class MoneyDigits { Whole, Plain, All };
std::string MoneyInCorner(int64_t sum, MoneyDigits digits = MoneyDigits::Whole);
std::string PotionCountText(int64_t held); // "12": how many of a potion are left, on its button
constexpr int FewPotions = 5;              // when no more are left, the player is told; there is still time to buy some
// "12": the number that the player sets with a slider or the buttons beside it, on its label and in its field: how many
// pieces, tries, days or places he wants
std::string ChosenText(int64_t number);
// A preset of equipment, and of fortunes, from 0 on: "2" on its buttons and on the marks of what it wears, "장비 2"
// where it is named.
std::string PresetText(int preset);
std::string PresetName(int preset);
// Damage: "12,345" in windows, "12345" over heads.
enum class DamageAt { Window, Head };
std::string DamageAmount(const NumberValue& damage, DamageAt place = DamageAt::Window);
// "3층": of a dungeon. unit: the key of the word behind the number
std::string FloorText(int64_t floor, const std::string& unit = "SYSTEM.BASIC.FLOOR");
std::string FloorInText(int64_t floor); // the same for texts with a place for it: "<FLOOR>층으로 이동"
// "x 3": how many times something is there, behind it. sign: how that stands there
std::string TimesOver(int64_t count, const std::string& sign = "x ");
// "12/300": how long a typed text is, and may be; its length is red when it is too long
std::string LengthText(const std::string& typed, int most);
// "3단계": how far something has come that grows by steps, such as a relic, an armory or a building. What several
// windows write has a function of its own: those below, and SkillStageText for trained skills (SkillText.h). unit: the
// key of the word behind the number; none where the text around it has one, or something else says what it is
std::string StageText(int64_t stage, const std::string& unit = "");
// How far guardians and transforms are awakened, in all windows: "3" beside words that say so ("각성 3단계"), "+ 3"
// above the stats that the next step changes. Their icons have marks for it: SpiritIcon::SetAwakenImage
enum class AwakeningBeside { Words, Stats };
std::string AwakeningText(int64_t step, AwakeningBeside beside = AwakeningBeside::Words);
// How far soul fires and their slots, towers of meditation and season passes have come, in all windows: "3단계" or "3"
std::string SoulFireStageText(int64_t stage, const std::string& unit = "");
std::string MeditationStageText(int64_t stage);
std::string PassStageText(int64_t stage, const std::string& unit = "");
std::string PageText(int64_t page, int64_t last); // "2 / 3"
std::string PageNumberText(int page);             // "2": of gems, skills and passive skills, from 0 on
// "7": on how many days somebody has come in a row, or has to come, in both calendars; the texts around it have a unit
std::string DaysInRowText(int64_t days);
// "70%", "0.67%": up to two decimal places, without zeros at the end
std::string PercentText(double percent);
std::string PercentText(const NumberValue& percent, std::string_view format); // 70 in the format "F2": "70.00%"
std::string TaxText(int64_t percent);   // "10%": taxes and the fees of markets, in all windows
std::string TaxInText(int64_t percent); // "10": the same for texts that have the sign themselves: "세율 <TAX>%"
std::string PartText(const NumberValue& part, int decimals = 2); // for parts of 1: 0.125 is "12.50%"
// "9,999", "1만", "3억": great numbers in short, rounded down to whole units, for narrow labels. The energy for soul
// fires has one more unit: "2천만". Money in the corner of an icon: MoneyInCorner
enum class ShortFor { Others, SoulFires };
std::string ShortAmount(int64_t amount, ShortFor what = ShortFor::Others);
std::string BountyText(int64_t coins); // "12만": the price on somebody's head, always in units of ten thousand
std::string NamedText(const std::string& name, const std::string& value); // "가격 : 5,000"
// Between what is now and what comes, in all texts; where it stands alone, layouts have look=becomes
inline constexpr const char* Becomes = " → ";
// "8 → 10"; just one of them if they are the same, or if the other is empty
std::string BeforeAndAfter(const std::string& before, const std::string& after);
std::string WithoutEmptyDecimals(std::string text); // "피해 +25.00" becomes "피해 +25"
