// Finds out by a name what somebody looks like.
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

// --- Monsters

namespace {
using enum MonsterBody::Build;

// A kind of monster: words that its name can contain, and its measures.
struct KnownMonster {
    // One row for each kind: MonsterBody::Of copies Body by Kind, so a second row would replace
    // the measures of the first.
    MonsterKind Kind;
    // Unused places are empty and can't be found, since MonsterIn wants words longer than 0. Latin
    // letters must be small, because the name is compared in small letters. Bandit already fills
    // all six.
    std::string_view Words[6];
    MonsterBody Body = {};
};
constexpr KnownMonster monsters[] = {
    {MonsterKind::Wolf, {"늑대", "이리", "들개", "wolf"}, {.Height = 64, .Air = 9, .Is = OnFours}},
    {MonsterKind::StrayDog, {"wolf_brown"}, {.Height = 64, .Air = 9, .Is = OnFours}},
    {MonsterKind::Fox, {"여우", "fox"}, {.Height = 64, .Air = 9, .Is = OnFours}},
    {MonsterKind::NineTails, {"구미호", "fox_white"}, {.Height = 92, .Is = OnFours, .Reach = 100}},
    {MonsterKind::RagingNineTails, {"fox_white_red"}, {.Height = 92, .Is = OnFours, .Reach = 100}},
    {MonsterKind::ShaggyDog, {"삽살개", "dog"}, {.Height = 64, .Air = 9, .Is = OnFours}},
    {MonsterKind::Hare, {"토끼", "hare"}, {.Height = 56, .Is = OnFours}},
    {MonsterKind::Tiger, {"호랑이", "범", "tiger"}, {.Height = 74, .Air = 9, .Is = OnFours}},
    {MonsterKind::WhiteTiger, {"백호", "tiger_white"}, {.Height = 74, .Air = 9, .Is = OnFours}},
    {MonsterKind::Haetae, {"해태", "haetae"}, {.Height = 74, .Air = 12, .Is = OnFours}},
    {MonsterKind::StoneHaetae, {"haetae_grey"}, {.Height = 74, .Air = 12, .Is = OnFours}},
    {MonsterKind::WokenHaetae, {"haetae_gold"}, {.Height = 74, .Air = 12, .Is = OnFours}},
    {MonsterKind::Boar, {"멧돼지", "boar"}, {.Height = 64, .Air = 12, .Is = OnFours}},
    {MonsterKind::Pig, {"돼지", "pig"}, {.Height = 64, .Air = 24, .Is = OnFours}},
    {MonsterKind::Bear, {"곰", "bear"}, {.Height = 74, .Air = 16, .Is = OnFours}},
    {MonsterKind::Python, {"구렁이", "python"}, {.Height = 74, .Air = 12}},
    {MonsterKind::Tortoise, {"현무", "거북", "tortoise"}, {.Height = 80, .Air = 9, .Is = OnFours}},
    {MonsterKind::Bat, {"박쥐", "bat"}},
    {MonsterKind::Hawk, {"독수리", "hawk", "새", "bird"}, {.Is = Winged}},
    {MonsterKind::Magpie, {"까치", "magpie"}, {.Height = 72, .Is = Winged}},
    {MonsterKind::Crane, {"학", "crane"}, {.Is = Winged}},
    {MonsterKind::SunCrow, {"까마귀", "삼족오", "crow"}, {.Is = Winged}},
    {MonsterKind::Phoenix, {"주작", "봉황", "phoenix"}, {.Is = Winged}},
    {MonsterKind::Rooster, {"닭", "rooster"}, {.Height = 64}},
    {MonsterKind::Bandit, {"산적", "도적", "자객", "해적", "왜구", "bandit"}, {.Is = Human}},
    {MonsterKind::BanditChief, {"산적 두목", "bandit_chief"}, {.Is = Human}},
    {MonsterKind::Soldier, {"병사", "무사", "장군", "궁수", "soldier"}, {.Is = Human}},
    {MonsterKind::Reaper, {"저승차사", "reaper"}, {.Is = Human}},
    {MonsterKind::Goblin, {"도깨비", "goblin"}},
    {MonsterKind::GoblinChief, {"도깨비 대장", "goblin_chief"}, {.Height = 120}},
    {MonsterKind::Ghost, {"귀신", "유령", "원혼", "ghost"}},
    {MonsterKind::Skeleton, {"해골", "강시", "skeleton"}, {.Is = Human}},
    {MonsterKind::Imugi, {"이무기", "imugi"}, {.Height = 120, .Is = Long, .Reach = 130}},
    {MonsterKind::Dragon, {"용", "dragon"}, {.Height = 120, .Is = Long, .Reach = 130}},
    {MonsterKind::Gangcheori, {"강철이", "gangcheori"}, {.Height = 120, .Is = Long, .Reach = 130}},
    {MonsterKind::Straw, {"허수아비", "scarecrow"}},
    {MonsterKind::GateDoor, {"성문", "castlegate"}, {.Height = 128, .Reach = 130}},
    {MonsterKind::Signboard, {"현판", "signboard"}},
    {MonsterKind::Watchtower, {"수호탑", "watchtower"}, {.Height = 128}},
    {MonsterKind::Chest, {"보물 상자", "chest"}, {.Height = 40}},
    {MonsterKind::OpenChest, {"chest_open"}, {.Height = 40}},
    {MonsterKind::IronEater, {"불가사리", "bulgasari"}, {.Height = 74}},
};

// The row with the longest word that is in the name; null when there is none.
const KnownMonster* MonsterIn(std::string_view name) {
    // Only A to Z are changed. The bytes of Korean letters in UTF-8 lie outside that range and
    // stay as they are.
    std::string lower(name);
    for (char& letter : lower)
        if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter + 32);
    const KnownMonster* found = nullptr;
    // Lengths count bytes, and a Korean syllable has three in UTF-8. "fox_white_red" contains
    // words of 3, 9 and 13 bytes and becomes RagingNineTails. For equal lengths the earlier row
    // stays. Words are also found inside other words, so a short new one can catch names it isn't
    // meant for.
    size_t longest = 0;
    for (const KnownMonster& known : monsters)
        for (const std::string_view word : known.Words)
            if (word.size() > longest && lower.find(word) != std::string::npos) {
                // Points into the constant table, so it stays valid after the function returns.
                found = &known;
                longest = word.size();
            }
    return found;
}

// Unlike MonsterIn this respects upper and lower case and looks just at the end: "Tiger_White" has
// a coat, "tiger_white" has none. No ending here is the end of another, so their order doesn't
// matter.
std::optional<Color> CoatIn(std::string_view name) {
    static constexpr std::pair<std::string_view, uint32_t> coats[]{
        {"_White", 0xF4F0E8}, {"_Black", 0x3A3A44}, {"_Grey", 0x7E858E},  {"_Brown", 0x9A6A40},
        {"_Red", 0xD0482A},   {"_Gold", 0xE2AE3C},  {"_Green", 0x5F8F3E}, {"_Blue", 0x2F64B0}};
    for (const auto& [word, coat] : coats)
        if (name.ends_with(word)) return Hex(coat);
    return {};
}

constexpr Color ChiefsSkin = Hex(0xE2923A); // the tiger's skin that a chief of bandits wears

FigureLook LookOfReaper() { // always in black, as a monster and as a player who has turned into one
    // OfPlayer sets a robe and a trim of its own, so the colours have to follow it.
    FigureLook look = FigureLook::OfPlayer(FigureJob::Fan, false);
    look.Robe = Hex(0x24222B);
    look.Trim = Hex(0x7A2A2A);
    look.IsLifeless = true;
    look.Worn[WornPlace::Cap].Is = WornPiece::Shape::Gat;
    return look;
}
} // namespace

const MonsterBody& MonsterBody::Of(MonsterKind kind) {
    // Filled at the first call and kept until the program ends, so the returned references stay
    // valid. Kinds without a row keep the defaults of MonsterBody, such as a Height of 96. Count
    // itself is no valid kind.
    static const auto bodies = [] {
        std::array<MonsterBody, static_cast<size_t>(MonsterKind::Count)> byKind;
        for (const KnownMonster& known : monsters) byKind[static_cast<size_t>(known.Kind)] = known.Body;
        return byKind;
    }();
    return bodies[static_cast<size_t>(kind)];
}

// False also for names that OfMonster would still draw, as a Ghost.
bool FigureLook::IsMonster(std::string_view name) {
    return MonsterIn(name) != nullptr;
}

FigureLook FigureLook::OfMonster(std::string_view name) {
    // Supplies whatever the switch doesn't set, above all the Variant, which comes from the name,
    // so that the same name looks the same each time.
    FigureLook look = OfPerson(name);
    look.IsWoman = false;
    const KnownMonster* known = MonsterIn(name);
    look.Monster = known ? known->Kind : MonsterKind::Ghost;
    look.Coat = CoatIn(name);
    switch (look.Monster) {
    case MonsterKind::Bandit: // like their portraits
        // OfPerson takes Variants from 0 to 7 out of the hash: 0, 3 and 6 get the club, the other
        // five the sword.
        look.Job = look.Variant % 3 ? FigureJob::Sword : FigureJob::Club;
        look.Robe = Hex(0x5E6A5A);
        look.Trim = Hex(0x3A5A4A);
        break;
    case MonsterKind::Soldier:
        look.Job = FigureJob::Staff; // fights with a spear, as a monk does with his staff; see WeaponOf
        // A colour at the end of the name replaces the usual robe; "Soldier_Red" wears 0xD0482A.
        look.Robe = look.Coat.value_or(Hex(0x2F6F52));
        look.Trim = Hex(0xE0BC66);
        break;
    case MonsterKind::BanditChief:
        look.Job = FigureJob::Sword;
        // Makes chiefs the same, whatever their names.
        look.Variant = 0;
        look.Robe = look.Coat.value_or(ChiefsSkin);
        look.Trim = Hex(0xB5392B);
        break;
    case MonsterKind::Skeleton:
        look.Job = FigureJob::Sword;
        look.Robe = look.Coat.value_or(Hex(0x6B5A40));
        look.Trim = Hex(0xB5392B);
        break;
    case MonsterKind::Reaper:
        // Replaces the whole look, including the Coat found above, so Monster has to be set again
        // afterwards.
        look = LookOfReaper();
        look.Monster = MonsterKind::Reaper;
        break;
    default: look.Job = FigureJob::Townsperson;
    }
    const bool isArcher = name.find("_Archer") != name.npos || name.find("궁수") != name.npos;
    // Has to follow the switch, which would otherwise set the job again. Animals and other builds
    // keep theirs, even with such a name.
    if (isArcher && MonsterBody::Of(look.Monster).Is == Human) look.Job = FigureJob::Bow;
    return look;
}

// --- Players

namespace {
// Also the list of known classes: OfPlayer takes over a job only if it has a row here.
constexpr std::pair<int, uint32_t> robesOfClasses[] = {
    {FigureJob::Sword, 0x34578F}, {FigureJob::Bow, 0x2F6F52},     {FigureJob::Fan, 0x6A4690},
    {FigureJob::Staff, 0xA2672A}, {FigureJob::Needles, 0xC8C2B2}, {FigureJob::Claws, 0x93352C},
    {FigureJob::Gun, 0x44505A},
};
constexpr Color TrimOfGold = Hex(0xE0BC66), TrimOfHealers = Hex(0xB5392B);
} // namespace

FigureLook FigureLook::OfPlayer(int job, bool isWoman, int variant) {
    FigureLook look;
    look.IsWoman = isWoman;
    look.Variant = variant;
    look.Robe = Hex(0x7A6A56); // until he has a class
    for (const auto& [known, robe] : robesOfClasses)
        if (known == job) {
            look.Job = job;
            look.Robe = Hex(robe);
        }
    // Asks look.Job and not `job`, so the trim belongs to the class that was really taken over.
    look.Trim = look.Job == FigureJob::Needles ? TrimOfHealers : TrimOfGold;
    if (isWoman) look.Robe = Lighter(look.Robe, 0.12f);
    return look;
}

// The headgear of a way of the story, if the name contains one.
static WornPiece::Shape CapOfWay(const SpriteName& name) {
    using enum WornPiece::Shape;
    // The first entry that the name has decides. Without one the result is Usual, which PutOn
    // takes as no cap to keep.
    for (const auto& [way, cap] : {std::pair("ho", Gat),
                                   {"pae", HornedHelmet},
                                   {"gang", BeadedBand},
                                   {"hwan", Hood},
                                   {"heaven", HeavenlyCrown},
                                   {"ghost", GhostlyHat}})
        if (name.Has(way)) return cap;
    return Usual;
}

FigureLook LookOfHero(const SpriteName& name) {
    // The order matters: a form or a villager wins over the words for a reaper, a class or a way,
    // which are then not looked at.
    if (const std::optional<FigureLook> form = FormNamed(name.Text)) return *form;
    if (const std::optional<FigureLook> villager = VillagerNamed(name.Text)) return *villager;
    if (name.Has("reaper")) return LookOfReaper();
    const int job = JobIn(name);
    // JobIn gives Townsperson for names without a class; a hero gets the sword instead.
    FigureLook look =
        FigureLook::OfPlayer(job == FigureJob::Townsperson ? int{FigureJob::Sword} : job, name.Has("woman"));
    look.Worn[WornPlace::Cap].Is = CapOfWay(name);
    return look;
}

void FigureLook::PutOn(const Wear& wear) {
    // Must be read before Worn is replaced, or the cap of his way would be lost.
    const WornPiece::Shape own = Worn[WornPlace::Cap].Is;
    Worn = wear;
    // Keeps the cap of his way; it shines as the worn cap would.
    if (own != WornPiece::Shape::Usual) Worn[WornPlace::Cap].Is = own;
}

// --- Townspeople

FigureLook FigureLook::OfPerson(std::string_view name) {
    if (name.starts_with("Hero_")) return LookOfHero(SpriteName(name)); // as in the picture with that name
    if (const std::optional<FigureLook> villager = VillagerNamed(name)) return *villager;
    // Changing the number or the order of these colours gives other clothes to people who already
    // have a name.
    static constexpr uint32_t robes[] = {0x3C5C90, 0x8E3A30, 0x2F6F52, 0x5C4482, 0x44505A,
                                         0xA5702C, 0x2F7C8A, 0x86395C, 0x6B5A40, 0xC9BFA6};
    static constexpr uint32_t trims[] = {0xE0BC66, 0xE9E1CC, 0xB5392B, 0x2C7F60};
    // Different bits of one hash choose the parts. With 693, bit 0 is 1 for a woman, the next
    // three give Variant 2, 693 >> 4 is 43 and takes robe 3, and 693 >> 9 is 1 and takes trim 1.
    const uint32_t hash = SpriteName(name).Hash;
    FigureLook look;
    look.IsWoman = hash & 1;
    look.Variant = static_cast<int>(hash >> 1 & 7);
    look.Robe = Hex(robes[(hash >> 4) % std::size(robes)]);
    look.Trim = Hex(trims[(hash >> 9) % std::size(trims)]);
    return look;
}
