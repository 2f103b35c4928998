// Rules for single orders of operators, and the orders that the client carries out itself.
#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "map/MapManage.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/TesterOrders.h"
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
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/tutorial/TutorialSteps.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace GmRules {
bool GiveItem(const Order& order, Request& request) {
    if (!order.Has(1)) return false;
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number byIndex = order.At(1);
    const auto* row = items.Find(byIndex ? *byIndex : items.GetItemIndex(order.Word(1)));
    if (!row) return false;
    const Number count = order.At(2), bound = order.At(3);
    const bool takesBound = order.Has(3) && row->IsEquipment();
    if ((order.Has(2) && !count) || (takesBound && !bound)) {
        Log::Error("{}", FormatError);
        return false;
    }
    const int usualCount = row->IsEquipment() ? 0 : 1, usuallyBound = byIndex ? NotSet : 0;
    request = {OperatorOrder::GiveItem, row->iItem_Index, count.value_or(usualCount), usuallyBound};
    if (takesBound) request.Count2 = *bound != 0 ? 1 : 0;
    return true;
}

bool ClanCoins(const Order& order, Request& request) {
    constexpr int GiveToClan = 25;
    if (!order.Has(1)) return false;
    const Number coins = order.At(1);
    if (!coins) Log::Error("{} 문파자금_ :  {}", FormatError, order.Word(1));
    request = {GiveToClan, coins.value_or(NotSet), 0, 0};
    return true;
}

bool GiveMany(const Order& order, Request&) {
    constexpr int MostRequests = 1000;
    const Number item = order.At(1), count = order.At(2);
    if (!item || !count) return false;
    for (int i = 0; i < std::min(*count, MostRequests); ++i) Request{OperatorOrder::GiveItem, *item, 1}.Send();
    return false;
}

bool GiveSet(const Order& order, Request& request) {
    if (!order.Has(1)) return false;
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
        return false;
    }
    const auto* row = sets.Get(*wanted);
    if (!row || row->strSetItem_Type != 0) {
        Log::Error("해당 인덱스는 아이템 세트효과가 아닙니다");
        return false;
    }
    Log::Info("Tester_SetItem 전달 :  {}", *wanted);
    request = {ToInt(TesterOrder::Set), *wanted};
    return true;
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
    return [=](const Order& order, Request& request) {
        if (!order.Has(2)) return false;
        const Number typed = byNameOnly ? std::nullopt : order.At(1);
        const Number skill = typed ? typed : SkillNamed(order.Word(1)), level = order.At(2);
        const auto* levels =
            skill ? TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Find(*skill) : nullptr;
        if (!level) Log::Error("{}", FormatError);
        if (!levels || !level || !levels->Contains(*level)) return false;
        request = {OperatorOrder::SetSkillLevel, *skill, *level};
        return true;
    };
}
Rule SkillExperience(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(2)) return false;
        const Number typed = order.At(1);
        const Number skill = typed ? typed : SkillNamed(order.Word(1)), experience = order.At(2);
        if (!experience) Log::Error("{}", FormatError);
        if (!skill || !experience || !Game().holdSkill.Contains(*skill) ||
            !TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(*skill))
            return false;
        request = {type, *skill, std::clamp(*experience, 0, 100)};
        return true;
    };
}

Rule ZodiacStone(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(2)) return false;
        const Number stone = order.At(1), count = order.At(2);
        if (!stone || !count) Log::Error("{}", FormatError);
        if (!stone || !count ||
            !TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Contains(*stone))
            return false;
        request = {type, *stone, *count};
        return true;
    };
}

Rule Gem(int type) {
    return [=](const Order& order, Request& request) {
        const Number gem = order.At(1), count = order.At(2);
        if (gem && count) request = {type, *gem, *count};
        return true;
    };
}

Rule SummonBoss(int type) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!a || !b || !c) return false;
        request = {type, *b, *c, *a};
        return true;
    };
}

Rule DungeonTime(int type) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!order.Has(3))
            request = {type, 0};
        else if (a && b && c)
            request = {type, *a, *b, *c};
        else
            request = {type, 0, 0, 0};
        return true;
    };
}

Rule Event(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(3)) return false;
        const Number event = order.At(1);
        if (!event) {
            Log::Error("{} : SeasonPass_Exp", FormatError);
            return false;
        }
        request = {type, *event, order.At(2).value_or(0), order.At(3).value_or(0)};
        return true;
    };
}

bool Warp(const Order& order, Request& request) {
    constexpr int Side = 1024;
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = order.At(1), x = order.At(2), y = order.At(3);
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return false;
    request = {OperatorOrder::Warp, *map, *x, *y};
    return true;
}

Rule SiegeDate(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1)) return false;
        std::string date, time;
        const List<std::string> pieces = Split(order.Word(1), "/");
        for (int i = 0; i < pieces.Count(); ++i) (i < 3 ? date : time) += pieces[i];
        request = {type, ParseNumberOr(date, 0), ParseNumberOr(time, 0)};
        return true;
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
bool MainQuest(const Order& order, Request& request) {
    const Number quest = order.At(1);
    if (!quest) return false;
    if (const auto* row = StoryFrom(*quest)) { // if the story has no quest from there on, the present quest stays
        Game().mainQuest->QuestStart(row->iQuest_Index);
        Game()._PlayData->_CurrentEpisode = row->iEpisodeIndex;
    }
    UIManager::instance->BaseUIActiveController(); // the quest may have unlocked buttons
    if (const auto tracker = OnScreen(&BaseScreenUI::questTapCon)) tracker->Update_QuestCon();
    if (Game()._FieldObjectManage) Game()._FieldObjectManage->SetNpcQuestIcon();
    request = {OperatorOrder::GoInStory, *quest};
    return true;
}

Rule Transform(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1)) return false;
        int highest = 0;
        for (const auto& [index, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo)
            highest = std::max(highest, ToInt(row->PC_Grade));
        const Number grade = order.At(1), job = order.Has(2) ? order.At(2) : 0;
        if (!grade || *grade < 1 || *grade > highest || !job) {
            Log::Error("{}", FormatError);
            return false;
        }
        Log::Info("운영자 변신 : 원하는 등급 {} / 원하는 직업 값 : {}", *grade, *job);
        request = {type, *job, *grade};
        return true;
    };
}

bool ServerTime(const Order& order, Request& request) {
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
    // Of 90 minutes all stay minutes, but 150 minutes become 1 hour and 90 minutes: one whole hour always stays in
    // minutes. The same goes for hours and days.
    const auto carry = [](int& small, int& large, int size) {
        if (std::abs(int64_t{small}) < 2 * size) return;
        const int stays = small > 0 ? 1 : -1, over = small / size - stays;
        small -= over * size;
        large += over;
    };
    carry(minutes, hours, 60);
    carry(hours, days, 24);
    if (days == 0 && hours == 0 && minutes == 0) {
        Log::Error("{}_All_Zero", FormatError);
        return false;
    }
    Log::Info(" 시간 명령어 : {}일 / {}시 / {}분", days, hours, minutes);
    request = {OperatorOrder::GoOnLater, days, hours, minutes};
    return true;
}

Rule Bars(int type) {
    return [=](const Order& order, Request& request) {
        const Number minutes = order.At(2);
        if (!minutes) return false;
        request = {type, std::max(*minutes, 0)};
        request.Name = order.Word(1) + order.From(3);
        return true;
    };
}
Rule Allows(int type) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1)) return false;
        request = {type};
        request.Name = order.Word(1);
        return true;
    };
}

// --- What the client does itself. Of those that return true the server hears, too.

bool ShowWay(const Order& order, Request& request) {
    const Number warp = order.At(1);
    if (!warp) return false;
    UIManager::instance->SetFindPosArrow_Transform(*warp);
    request.Count = *warp;
    return true;
}
// The older screen has its own tutorial; a lesson is given by its first step.
bool Guide(const Order& order, Request&) {
    const Number steps = order.At(1);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (!steps) return false;
    if (Game().isOlderScreen && older && older->TutorialUIContainer_)
        older->TutorialUIContainer_->TutorialProcess(enum_TutorialProcess{*steps});
    else
        Inform<TutorialEditor>(enum_UICon::Tutorial, [=](TutorialEditor& tutorial) { tutorial.LeadThrough(*steps); });
    return false;
}
// Switches the marks for the server's map around the player's character on or off.
bool ShowServerMap(const Order&, Request&) {
    Game().playerControl->SwitchServerMap();
    return false;
}
bool OpenLog(const Order&, Request&) {
    if (!TextDataHolder::GetTextData_Define().Has("CBT_MODE")) GmConsole::LogWanted.Fire();
    return true;
}
bool ShowShopPopup(const Order&, Request&) {
    TextDataHolder::GetTextData_CashStorePopUp().InitHidePopup();
    return false;
}
} // namespace GmRules
