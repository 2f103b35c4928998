// Names of grades, classes, titles and ranks.
#include "game/texts/GameNames.h"

#include "art/RankLooks.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

namespace {
// The text whose key ends with the number; empty if the number is out of range.
template <typename Member>
std::string Numbered(const char* key, Member member, int first, int last) {
    int number = static_cast<int>(member);
    // Both ends belong to the range. With 1 and 18, as GetGrade passes them, 18 still gets its
    // text, while 0 and 19 give an empty one without a lookup.
    return number < first || number > last ? "" : Words(key + ToText(number));
}
} // namespace

std::string GameNames::GetMyungho(int grade) {
    return Words("UI.CHARINFO.MYEONGHO_NAME_" + ToText(grade));
}
std::string GameNames::GetGrade(PCGrade_2914K grade) {
    return Numbered("SYSTEM.BASIC.CHAR.GRADE.", grade, 1, 18);
}
std::string GameNames::GetCampGrade(PCCampGrade_2914K campGrade) {
    return Numbered("SYSTEM.BASIC.BANGPA.GRADE.", campGrade, 1, 10);
}
std::string GameNames::GetJobStr(JOB_TYPE job) {
    return Game().GetJobString(ToInt(job));
}
std::string GameNames::GetPartisanStr(PCPartisan_2914K Partisan) {
    switch (Partisan) {
    case PCPartisan_2914K::Neutrality: return Words("UI.CHARINFO.DISPOSTION");
    case PCPartisan_2914K::Jeongpa: return Words("UI.CHARINFO.DISPOSTION.JEONPA");
    case PCPartisan_2914K::Sapa: return Words("UI.CHARINFO.DISPOSTION.SAPA");
    default: return "";
    }
}
std::string GameNames::GetForsakenWorld(int world) {
    return Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.WorldName_" + ToText(world));
}
std::string GameNames::GetGradeName(int i32Grade) {
    constexpr int LastGrade = bestRank, TextOfNone = 1, FirstText = 2;
    const bool isKnown = i32Grade >= 0 && i32Grade <= LastGrade;
    // Grades count from 0 but their keys from 2, because key 1 is kept for whatever lies outside
    // the range: grade 3 reads key 5, and -1 reads key 1. If bestRank grows, the new grade needs a
    // text under bestRank + 2.
    return Words("SYSTE.BASIC.GRADE." + ToText(isKnown ? FirstText + i32Grade : TextOfNone));
}
std::string GameNames::CoinName(enum_CoinType coin) {
    return Words("SYSTEM.COIN_TYPE." + EnumName(coin));
}
std::string GameNames::GetMunpaClassStr(int _class) {
    switch (MunpaMemberClass{_class}) {
    case MunpaMemberClass::Member: return GameMain::GetAutoTranslate("UIManager.GetMunpaClassStr.6740.33");
    case MunpaMemberClass::Master: return GameMain::GetAutoTranslate("UIManager.GetMunpaClassStr.6741.33");
    case MunpaMemberClass::ViceMaster: return GameMain::GetAutoTranslate("UIManager.GetMunpaClassStr.6742.33");
    case MunpaMemberClass::Elder: return GameMain::GetAutoTranslate("UIManager.GetMunpaClassStr.6743.33");
    default: return "";
    }
}

// The text of a stat by its number in the older item tables, where 51 to 99 are percentages; empty if they lack it.
static std::string OlderStatText(int stat) {
    constexpr int NoValue = -1, NoItem = -1;
    // Both bounds are exclusive: 51 and 99 get "#%", 50 and 100 only "#".
    const bool isPercentage = stat > 50 && stat < 100;
    const std::string name = TextData_ItemInfo::GetStatName(stat, NoValue, NoItem);
    // A missing name has to stay empty, without a "#", since GetItem_Option_Translate takes an
    // empty result as the sign to look elsewhere.
    return name.empty() ? "" : name + (isPercentage ? "#%" : "#");
}
// The text's key ends with the name of the Item_Option. What has none is looked up among the older stats.
std::string GameNames::GetItem_Option_Translate(int stat) {
    if (stat == 0) return "";
    const std::string prefix = "ITO_", option = EnumName(Item_Option{stat});
    // An option with the prefix never reaches the older table, so where both know a number, the
    // text of Item_Option wins.
    const std::string older = option.starts_with(prefix) ? "" : OlderStatText(stat);
    // The key has no prefix: an option ITO_X is looked up as "Data.Item.ItemOption.X".
    return older.empty() ? Localization::Translate("Data.Item.ItemOption." + ReplaceAll(option, prefix, "")) : older;
}
std::string GameNames::StatName(int stat) {
    // Trim comes last, because the blank in "공격속도 #%" is at the end only once both signs are gone.
    return Trim(ReplaceAll(ReplaceAll(GetItem_Option_Translate(stat), "#", ""), "%", ""));
}
std::string GameNames::StatUnit(int stat) {
    // The unit follows from the text itself, so a translation that gains or loses its "%" changes
    // the result. Older stats work too, as OlderStatText appends the sign.
    return Contains(GetItem_Option_Translate(stat), "%") ? "%" : "";
}
std::string GameNames::RankedItem(int item, int step, bool isBound) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const _TextData_ItemInfo_New* row = items.Find(item);
    if (!row) return "";
    // GetName takes isBound before step, the reverse of this method's parameters. Since int and
    // bool convert into each other silently, a mix-up could go unnoticed.
    return items.GetColorBaseOnItemRank(item) + row->GetName(isBound, step) + "</color>";
}
