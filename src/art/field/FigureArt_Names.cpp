// Finds out by the name of a monster what it looks like.
#include "art/field/FigureArt_Parts.h"

namespace {
constexpr Color ChiefsSkin = Hex(0xE2923A); // the tiger's skin that a chief of bandits wears

struct MonsterWord {
    std::string_view Word;
    MonsterKind Kind;
};
constexpr MonsterWord monsterWords[] = {
    {"늑대", MonsterKind::Wolf},
    {"이리", MonsterKind::Wolf},
    {"들개", MonsterKind::Wolf},
    {"wolf", MonsterKind::Wolf},
    {"wolf_brown", MonsterKind::StrayDog},
    {"여우", MonsterKind::Fox},
    {"fox", MonsterKind::Fox},
    {"구미호", MonsterKind::NineTails},
    {"fox_white", MonsterKind::NineTails},
    {"fox_white_red", MonsterKind::RagingNineTails},
    {"삽살개", MonsterKind::ShaggyDog},
    {"dog", MonsterKind::ShaggyDog},
    {"토끼", MonsterKind::Hare},
    {"hare", MonsterKind::Hare},
    {"호랑이", MonsterKind::Tiger},
    {"백호", MonsterKind::Tiger},
    {"범", MonsterKind::Tiger},
    {"tiger", MonsterKind::Tiger},
    {"해태", MonsterKind::Haetae},
    {"haetae", MonsterKind::Haetae},
    {"haetae_grey", MonsterKind::StoneHaetae},
    {"haetae_gold", MonsterKind::WokenHaetae},
    {"멧돼지", MonsterKind::Boar},
    {"boar", MonsterKind::Boar},
    {"돼지", MonsterKind::Pig},
    {"pig", MonsterKind::Pig},
    {"곰", MonsterKind::Bear},
    {"bear", MonsterKind::Bear},
    {"뱀", MonsterKind::Snake},
    {"독사", MonsterKind::Snake},
    {"snake", MonsterKind::Snake},
    {"구렁이", MonsterKind::Python},
    {"python", MonsterKind::Python},
    {"현무", MonsterKind::Tortoise},
    {"거북", MonsterKind::Tortoise},
    {"tortoise", MonsterKind::Tortoise},
    {"거미", MonsterKind::Spider},
    {"spider", MonsterKind::Spider},
    {"박쥐", MonsterKind::Bat},
    {"bat", MonsterKind::Bat},
    {"독수리", MonsterKind::Hawk},
    {"hawk", MonsterKind::Hawk},
    {"새", MonsterKind::Bird},
    {"bird", MonsterKind::Bird},
    {"까치", MonsterKind::Magpie},
    {"magpie", MonsterKind::Magpie},
    {"학", MonsterKind::Crane},
    {"crane", MonsterKind::Crane},
    {"까마귀", MonsterKind::SunCrow},
    {"삼족오", MonsterKind::SunCrow},
    {"crow", MonsterKind::SunCrow},
    {"주작", MonsterKind::Phoenix},
    {"봉황", MonsterKind::Phoenix},
    {"phoenix", MonsterKind::Phoenix},
    {"닭", MonsterKind::Rooster},
    {"rooster", MonsterKind::Rooster},
    {"산적", MonsterKind::Bandit},
    {"도적", MonsterKind::Bandit},
    {"자객", MonsterKind::Bandit},
    {"해적", MonsterKind::Bandit},
    {"왜구", MonsterKind::Bandit},
    {"bandit", MonsterKind::Bandit},
    {"산적 두목", MonsterKind::BanditChief},
    {"bandit_chief", MonsterKind::BanditChief},
    {"병사", MonsterKind::Soldier},
    {"무사", MonsterKind::Soldier},
    {"장군", MonsterKind::Soldier},
    {"궁수", MonsterKind::Soldier},
    {"soldier", MonsterKind::Soldier},
    {"저승차사", MonsterKind::Reaper},
    {"reaper", MonsterKind::Reaper},
    {"도깨비", MonsterKind::Goblin},
    {"goblin", MonsterKind::Goblin},
    {"도깨비 대장", MonsterKind::GoblinChief},
    {"goblin_chief", MonsterKind::GoblinChief},
    {"귀신", MonsterKind::Ghost},
    {"유령", MonsterKind::Ghost},
    {"원혼", MonsterKind::Ghost},
    {"ghost", MonsterKind::Ghost},
    {"해골", MonsterKind::Skeleton},
    {"강시", MonsterKind::Skeleton},
    {"skeleton", MonsterKind::Skeleton},
    {"석상", MonsterKind::Golem},
    {"바위", MonsterKind::Golem},
    {"golem", MonsterKind::Golem},
    {"이무기", MonsterKind::Imugi},
    {"imugi", MonsterKind::Imugi},
    {"용", MonsterKind::Dragon},
    {"dragon", MonsterKind::Dragon},
    {"강철이", MonsterKind::Gangcheori},
    {"gangcheori", MonsterKind::Gangcheori},
    {"허수아비", MonsterKind::Straw},
    {"scarecrow", MonsterKind::Straw},
    {"성문", MonsterKind::GateDoor},
    {"castlegate", MonsterKind::GateDoor},
    {"현판", MonsterKind::Signboard},
    {"signboard", MonsterKind::Signboard},
    {"수호탑", MonsterKind::Watchtower},
    {"watchtower", MonsterKind::Watchtower},
    {"보물 상자", MonsterKind::Chest},
    {"chest", MonsterKind::Chest},
    {"chest_open", MonsterKind::OpenChest},
    {"횃불", MonsterKind::Torch},
    {"torch", MonsterKind::Torch},
    {"수수팥떡", MonsterKind::Cakes},
    {"cakes", MonsterKind::Cakes},
    {"불씨", MonsterKind::Ember},
    {"ember", MonsterKind::Ember},
    {"장승", MonsterKind::GuardPost},
    {"totem", MonsterKind::GuardPost},
    {"jar", MonsterKind::Jar},
    {"flowers", MonsterKind::Flowers},
    {"bowl", MonsterKind::Bowl},
    {"pearl", MonsterKind::Pearl},
    {"signboard_name", MonsterKind::NameBoard},
    {"signboard_home", MonsterKind::HomeBoard},
    {"totem_blind", MonsterKind::BlindPost},
    {"불가사리", MonsterKind::IronEater},
    {"bulgasari", MonsterKind::IronEater},
};

// The row for the longest word that is in the name; null when there is none.
const MonsterWord* MonsterWordIn(std::string_view name) {
    std::string lower(name);
    for (char& letter : lower)
        if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter + 32);
    const MonsterWord* found = nullptr;
    for (const MonsterWord& word : monsterWords)
        if (lower.find(word.Word) != std::string::npos && (!found || word.Word.size() > found->Word.size()))
            found = &word;
    return found;
}

std::optional<Color> CoatIn(std::string_view name) {
    static constexpr std::pair<std::string_view, uint32_t> coats[]{
        {"_White", 0xF4F0E8}, {"_Black", 0x3A3A44}, {"_Grey", 0x7E858E},  {"_Brown", 0x9A6A40},
        {"_Red", 0xD0482A},   {"_Gold", 0xE2AE3C},  {"_Green", 0x5F8F3E}, {"_Blue", 0x2F64B0}};
    for (const auto& [word, coat] : coats)
        if (name.ends_with(word)) return Hex(coat);
    return {};
}
} // namespace

bool FigureLook::IsMonster(std::string_view name) {
    return MonsterWordIn(name) != nullptr;
}

FigureLook FigureLook::OfMonster(std::string_view name) {
    FigureLook look = OfPerson(name);
    look.IsWoman = false;
    const MonsterWord* word = MonsterWordIn(name);
    look.Monster = word ? word->Kind : MonsterKind::Ghost;
    look.Coat = CoatIn(name);
    switch (look.Monster) {
    case MonsterKind::Bandit: // like their portraits
        look.Job = look.Variant % 3 ? FigureJob::Sword : FigureJob::Club;
        look.Robe = Hex(0x5E6A5A);
        look.Trim = Hex(0x3A5A4A);
        break;
    case MonsterKind::Soldier:
        look.Job = name.find("궁수") != name.npos ? FigureJob::Bow : FigureJob::Staff;
        look.Robe = look.Coat.value_or(Hex(0x2F6F52));
        look.Trim = Hex(0xE0BC66);
        break;
    case MonsterKind::BanditChief:
        look.Job = FigureJob::Sword;
        look.Variant = 0;
        look.Robe = look.Coat.value_or(ChiefsSkin);
        look.Trim = Hex(0xB5392B);
        break;
    case MonsterKind::Skeleton: look.Job = FigureJob::Sword; break;
    case MonsterKind::Reaper:
        look = OfPerson("Hero_Reaper");
        look.Monster = MonsterKind::Reaper;
        break;
    default: look.Job = FigureJob::Townsperson;
    }
    return look;
}
