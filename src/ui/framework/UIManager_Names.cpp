// What grades, jobs, titles and standings are called.
#include "ui/framework/UIManager.h"

#include "engine/Numbers.h"

namespace {
// The text of a key that ends in the number, for numbers of a range.
template <typename Member>
std::string Numbered(const char* key, Member member, int first, int last) {
    // Both bounds belong to the range. A number outside it gives an empty text without any lookup:
    // GetGrade asks for "SYSTEM.BASIC.CHAR.GRADE.18" with 18, but returns "" for 0 and 19.
    int number = static_cast<int>(member);
    return number < first || number > last ? "" : GameMain::GetTranslationFile(key + ToText(number));
}

// A translation key together with the Korean text passed along with it. An entry left as {} has a
// null Key, which OneOf takes to mean that there is no text for that number.
struct SourceText {
    const char *Key, *Source;
};
// The position in the array is the value of the member, so entries can't be reordered or left out
// without giving other members the wrong text.
template <typename Member, size_t Count>
std::string OneOf(const std::array<SourceText, Count>& texts, Member member) {
    // The unsigned cast lets a single comparison catch negative numbers too: -1 becomes
    // 4294967295, which is beyond any of the tables here.
    size_t number = static_cast<uint32_t>(member);
    if (number >= Count || !texts[number].Key) return "";
    return GameMain::GetAutoTranslate(texts[number].Key, texts[number].Source);
}
} // namespace

std::string UIManager::GetTitle(int) {
    return GameMain::GetTranslationFile("TextData.Title.Name.1");
}
std::string UIManager::GetMyungho(int grade) {
    return GameMain::GetTranslationFile("UI.CHARINFO.MYEONGHO_NAME_" + ToText(grade));
}
std::string UIManager::GetGrade(PCGrade_2914K grade) {
    return Numbered("SYSTEM.BASIC.CHAR.GRADE.", grade, 1, 18);
}
std::string UIManager::GetCampGrade(PCCampGrade_2914K campGrade) {
    return Numbered("SYSTEM.BASIC.BANGPA.GRADE.", campGrade, 1, 10);
}
std::string UIManager::GetJobStr(JOB_TYPE job) {
    // Indexed by the job's number minus 1, so job 1 is SWORD and job 7 is GUN. Jobs 4, 5 and 6
    // share one key.
    static constexpr const char* weapons[] = {"SWORD", "KNIFE", "SPEAR", "CLAW", "CLAW", "CLAW", "GUN"};
    int number = static_cast<int>(job);
    // Keeps the index inside the seven entries above. The upper bound has to change together with
    // the array.
    if (number < 1 || number > 7) return "";
    return GameMain::GetTranslationFile(std::string("SYSTEM.BASIC.JOB.") + weapons[number - 1]);
}
std::string UIManager::GetPartisanStr(PCPartisan_2914K Partisan) {
    switch (Partisan) {
    case PCPartisan_2914K::Neutrality: return GameMain::GetTranslationFile("UI.CHARINFO.DISPOSTION");
    case PCPartisan_2914K::Jeongpa: return GameMain::GetTranslationFile("UI.CHARINFO.DISPOSTION.JEONPA");
    case PCPartisan_2914K::Sapa: return GameMain::GetTranslationFile("UI.CHARINFO.DISPOSTION.SAPA");
    default: return "";
    }
}
std::string UIManager::GetGradeName(int i32Grade) {
    // Grades 0 to 6 use the keys ending in 2 to 8, and every other number uses the key ending in
    // 1. So 0 gives 2, 6 gives 8, and both -1 and 7 give 1.
    int number = i32Grade >= 0 && i32Grade <= 6 ? i32Grade + 2 : 1;
    return GameMain::GetTranslationFile("SYSTE.BASIC.GRADE." + ToText(number));
}
std::string UIManager::GetMunpaClassStr(int _class) {
    // The class number is the position here, from 0 to 3. Other numbers, such as -1 or 4, give an
    // empty text.
    static constexpr std::array<SourceText, 4> texts{{{"UIManager.GetMunpaClassStr.6740.33", "문파원"},
                                                      {"UIManager.GetMunpaClassStr.6741.33", "방주"},
                                                      {"UIManager.GetMunpaClassStr.6742.33", "부방주"},
                                                      {"UIManager.GetMunpaClassStr.6743.33", "장로"}}};
    return OneOf(texts, _class);
}

// --- The standing of who kills players: protectors first, killers last
std::string UIManager::HyulgaekGrade(PK_GRADE key) {
    // The order must follow the values of PK_GRADE, from 0 to 7. GetPkGradeBuff and
    // GetPkGradeDeBuff are indexed by the same values, so a change to the enum concerns all three
    // tables.
    static constexpr std::array<SourceText, 8> texts{{{"UIManager.HyulgaekGrade.7888.58", "특급 유협"},
                                                      {"UIManager.HyulgaekGrade.7889.56", "1급 유협"},
                                                      {"UIManager.HyulgaekGrade.7890.57", "2급 유협"},
                                                      {"UIManager.HyulgaekGrade.7891.49", "무림인"},
                                                      {"UIManager.HyulgaekGrade.7892.60", "2급 혈객"},
                                                      {"UIManager.HyulgaekGrade.7893.59", "1급 혈객"},
                                                      {"UIManager.HyulgaekGrade.7894.61", "특급 혈객"},
                                                      {"UIManager.HyulgaekGrade.7895.53", "광살자"}}};
    // A standing outside the table gets a general name here, where OneOf would return an empty
    // text. The cast sends negative values this way as well.
    if (static_cast<uint32_t>(key) >= texts.size())
        return GameMain::GetAutoTranslate("UIManager.HyulgaekGrade.7896.29", "일반");
    return OneOf(texts, key);
}
std::string UIManager::GetPkGradeBuff(PK_GRADE key) {
    // Only standings 0 to 2 have a bonus text. From 3 on, the number is past the end of the table
    // and OneOf returns "".
    static constexpr std::array<SourceText, 3> texts{{{"UIManager.GetPkGradeBuff.7936.63", "PVE 추가 피해 +5%"},
                                                      {"UIManager.GetPkGradeBuff.7937.61", "PVE 추가 피해 +3%"},
                                                      {"UIManager.GetPkGradeBuff.7938.62", "PVE 추가 피해 +1%"}}};
    return OneOf(texts, key);
}
std::string UIManager::GetPkGradeDeBuff(PK_GRADE key) {
    // The four empty entries keep the positions in step with PK_GRADE: 4 finds the -1% text and 7
    // the -10% text, while 0 to 3 give "". Standing 3 therefore has neither a bonus nor a penalty
    // text.
    static constexpr std::array<SourceText, 8> texts{{{},
                                                      {},
                                                      {},
                                                      {},
                                                      {"UIManager.GetPkGradeDeBuff.7947.65", "공격력, 방어력 -1%"},
                                                      {"UIManager.GetPkGradeDeBuff.7948.64", "공격력, 방어력 -3%"},
                                                      {"UIManager.GetPkGradeDeBuff.7949.66", "공격력, 방어력 -5%"},
                                                      {"UIManager.GetPkGradeDeBuff.7950.58", "공격력, 방어력 -10%"}}};
    return OneOf(texts, key);
}
