// Rules for single orders of operators, and the orders that the client carries out itself.
#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "map/MapManage.h"
#include "protocol/enums/OperatorOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/shops/TextData_CashStorePopUp.h"
#include "ui/chat/GmConsole.h"
#include "ui/chat/GmRules.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "world/control/DevMarks.h"
#include "world/field/FieldObjectManage.h"

namespace GmRules {
Requests GiveItem(const Order& order) {
    if (!order.Has(1)) return {};
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number byIndex = order.At(1);
    const auto* row = items.Find(byIndex ? *byIndex : items.GetItemIndex(order.Word(1)));
    if (!row) return {};
    // The third word says whether equipment is bound. Servers expect 0 without it if the item was named, and no value
    // if it was given by its number.
    const Number count = order.At(2), bound = order.At(3);
    const bool takesBound = order.Has(3) && row->IsEquipment();
    if ((order.Has(2) && !count) || (takesBound && !bound)) {
        Log::Error("{}", FormatError);
        return {};
    }
    const int usualCount = row->IsEquipment() ? 0 : 1, usuallyBound = byIndex ? NotSet : 0;
    Request request{OperatorOrder::GiveItem, row->iItem_Index, count.value_or(usualCount), usuallyBound};
    if (takesBound) request.Count2 = *bound != 0 ? 1 : 0;
    return {request};
}

Requests ClanCoins(const Order& order) {
    constexpr int GiveToClan = 25;
    if (!order.Has(1)) return {};
    const Number coins = order.At(1);
    if (!coins) Log::Error("{} 문파자금_ :  {}", FormatError, order.Word(1));
    return {Request{GiveToClan, coins.value_or(NotSet), 0, 0}};
}

Requests GiveMany(const Order& order) {
    constexpr int MostRequests = 1000;
    const Number item = order.At(1), count = order.At(2);
    if (!item || !count) return {};
    return Requests::Sized(std::clamp(*count, 0, MostRequests), Request{OperatorOrder::GiveItem, *item, 1});
}

Requests GiveSet(const Order& order) {
    if (!order.Has(1)) return {};
    Number wanted = order.At(1);
    const auto& sets = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New;
    if (!wanted) {
        for (const auto& [index, row] : sets) {
            const std::string& name = row->strSetItem_Name;
            if (name != order.Word(1) && ReplaceAll(name, " ", "") != order.Word(1)) continue;
            wanted = row->iSetItem_Index;
            break;
        }
    }
    if (!wanted) {
        Log::Error("{} :  Tester_SetItem", FormatError);
        return {};
    }
    const auto* row = sets.Get(*wanted);
    if (!row || row->strSetItem_Type != 0) {
        Log::Error("해당 인덱스는 아이템 세트효과가 아닙니다");
        return {};
    }
    Log::Info("Tester_SetItem 전달 :  {}", *wanted);
    return {Request{ToInt(TesterOrder::Set), *wanted}};
}

static Number SkillNamed(const std::string& name) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    for (const auto& [index, levels] : skills.m_dicTextData_SKillInfo_New) {
        const auto* first = skills.GetBasicSkillData(index);
        if (first && first->Skill_Name == name) return index;
    }
    return {};
}
Rule SkillLevel(bool byNameOnly) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(2)) return {};
        const Number typed = byNameOnly ? std::nullopt : order.At(1);
        const Number skill = typed ? typed : SkillNamed(order.Word(1)), level = order.At(2);
        const auto* levels =
            skill ? TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Find(*skill) : nullptr;
        if (!level) Log::Error("{}", FormatError);
        if (!levels || !level || !levels->Contains(*level)) return {};
        return {Request{OperatorOrder::SetSkillLevel, *skill, *level}};
    };
}
Rule SkillExperience(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(2)) return {};
        const Number typed = order.At(1);
        const Number skill = typed ? typed : SkillNamed(order.Word(1)), experience = order.At(2);
        if (!experience) Log::Error("{}", FormatError);
        if (!skill || !experience || !Game().holdSkill.Contains(*skill) ||
            !TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(*skill))
            return {};
        return {Request{type, *skill, std::clamp(*experience, 0, 100)}};
    };
}

Rule ZodiacStone(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(2)) return {};
        const Number stone = order.At(1), count = order.At(2);
        if (!stone || !count) Log::Error("{}", FormatError);
        if (!stone || !count ||
            !TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Contains(*stone))
            return {};
        return {Request{type, *stone, *count}};
    };
}

Rule Gem(int type) {
    return [=](const Order& order) -> Requests {
        const Number gem = order.At(1), count = order.At(2);
        if (!gem || !count) return {Request{}};
        return {Request{type, *gem, *count}};
    };
}

Rule SummonBoss(int type) {
    return [=](const Order& order) -> Requests {
        const Number count2 = order.At(1), index = order.At(2), count = order.At(3);
        if (!index || !count || !count2) return {};
        return {Request{type, *index, *count, *count2}};
    };
}

Rule DungeonTime(int type) {
    return [=](const Order& order) -> Requests {
        const Number index = order.At(1), count = order.At(2), count2 = order.At(3);
        // As servers expect it: too few words leave the last two numbers unset, wrong ones make all of them 0.
        if (!order.Has(3)) return {Request{type, 0}};
        if (!index || !count || !count2) return {Request{type, 0, 0, 0}};
        return {Request{type, *index, *count, *count2}};
    };
}

Requests Warp(const Order& order) {
    constexpr int Side = 1024;
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = order.At(1), x = order.At(2), y = order.At(3);
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return {};
    return {Request{OperatorOrder::Warp, *map, *x, *y}};
}

Rule SiegeDate(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(1)) return {};
        std::string date, time;
        const List<std::string> pieces = Split(order.Word(1), "/");
        for (int i = 0; i < pieces.Count(); ++i) (i < 3 ? date : time) += pieces[i];
        return {Request{type, ParseNumberOr(date, 0), ParseNumberOr(time, 0)}};
    };
}

// The main quest with this number, or if there is none, the next one. Null after the last.
static const _TextData_QuestInfo_New* StoryFrom(int number) {
    const _TextData_QuestInfo_New* next = nullptr;
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
        if (quest->iQuest_Type == ToInt(QuestType_New::Main) && index >= number &&
            (!next || index < next->iQuest_Index))
            next = quest;
    return next;
}
void GoInStory(const _TextData_QuestInfo_New& quest) {
    Game().mainQuest->QuestStart(quest.iQuest_Index);
    Game()._PlayData->_CurrentEpisode = quest.iEpisodeIndex;
    UIManager::instance->BaseUIActiveController(); // the quest may have unlocked buttons
    if (const auto tracker = OnScreen(&BaseScreenUI::questTapCon)) tracker->Update_QuestCon();
    if (Game()._FieldObjectManage) Game()._FieldObjectManage->SetNpcQuestIcon();
}
Requests MainQuest(const Order& order) {
    const Number quest = order.At(1);
    if (!quest) return {};
    // If the story has no quest from there on, the present quest stays.
    if (const auto* row = StoryFrom(*quest)) GoInStory(*row);
    return {Request{OperatorOrder::GoInStory, *quest}};
}

Rule Transform(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(1)) return {};
        int highest = 0;
        for (const auto& [index, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo)
            highest = std::max(highest, ToInt(row->PC_Grade));
        const Number grade = order.At(1), job = order.Has(2) ? order.At(2) : 0;
        if (!grade || *grade < 1 || *grade > highest || !job) {
            Log::Error("{}", FormatError);
            return {};
        }
        Log::Info("운영자 변신 : 원하는 등급 {} / 원하는 직업 값 : {}", *grade, *job);
        return {Request{type, *job, *grade}};
    };
}

Requests ServerTime(const Order& order) {
    int days = 0, hours = 0, minutes = 0;
    const struct {
        const char* Name;
        int& Amount;
    } units[] = {{"일", days}, {"시", hours}, {"분", minutes}};
    for (const std::string& word : order.Values) {
        for (const auto& unit : units) {
            if (!Contains(word, unit.Name)) continue;
            const Number amount = ParseNumber<int>(ReplaceAll(word, unit.Name, ""));
            if (!amount) Log::Error("{} {}_ :  {}", FormatError, unit.Name, word);
            unit.Amount = amount.value_or(0);
            break;
        }
    }
    // Servers add the three up, so there are many ways to write the same time. They are sent the one that they know:
    // nothing is carried below two hours or two days, and one whole hour or day always stays behind. So 150 minutes go
    // as 1 hour and 90 minutes.
    const auto carry = [](int& small, int& large, int size) {
        while (std::abs(int64_t{small}) >= 2 * size) {
            const int one = small > 0 ? 1 : -1;
            small -= one * size;
            large += one;
        }
    };
    carry(minutes, hours, 60);
    carry(hours, days, 24);
    if (days == 0 && hours == 0 && minutes == 0) {
        Log::Error("{}_All_Zero", FormatError);
        return {};
    }
    Log::Info(" 시간 명령어 : {}일 / {}시 / {}분", days, hours, minutes);
    return {Request{OperatorOrder::GoOnLater, days, hours, minutes}};
}

Rule Bars(int type) {
    return [=](const Order& order) -> Requests {
        const Number minutes = order.At(2);
        if (!minutes) return {};
        return {Request{.Type = type, .Index = std::max(*minutes, 0), .Name = order.Word(1) + order.From(3)}};
    };
}
Rule Allows(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(1)) return {};
        return {Request{.Type = type, .Name = order.Word(1)}};
    };
}

// --- What the client does itself. Of some orders the server hears, too.

Requests ShowWay(const Order& order) {
    const Number warp = order.At(1);
    if (!warp) return {};
    UIManager::instance->SetFindPosArrow_Transform(*warp);
    return {Request{.Count = *warp}};
}
// Switches the marks for the server's map around the player's character on or off.
Requests ShowServerMap(const Order&) {
    DevMarks::Get().SwitchServerMap();
    return {};
}
Requests OpenLog(const Order&) {
    if (!TextDataHolder::GetTextData_Define().Has("CBT_MODE")) GmConsole::LogWanted.Fire();
    return {Request{}};
}
Requests ShowShopPopup(const Order&) {
    TextDataHolder::GetTextData_CashStorePopUp().InitHidePopup();
    return {};
}
} // namespace GmRules
