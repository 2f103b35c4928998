// The page of the clan's window with other clans: the ranking, recommended clans, results of a search, and the player's
// applications.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/clans/MunpaData.h"
#include "ui/framework/UICon.h"

#include <span>

class InfinitScroll;
class InputField;
class ListItem_Munpa;
class RectTransform;
class SimpleVerticalCoolManager;
class Text;

class MunpaListCon : public UICon {
public:
    using UICon::Open;
    void Open(::MunpaListType type);
    void Forget(); // clears the lists, so that the next visit asks the server anew
    void OpenSound() override {}
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Answers of the server
    void SetMunpaList(::MunpaListType type, std::span<const MunpaList> _List);
    void OpenMunpaIntro(const std::string& name, const std::string& intro);
    void ApplyResult();                 // the application was taken
    void ApplyCancelResult();           // it was withdrawn
    void RejectResult(uint32_t unique); // that clan doesn't want the player
    void SetAlliance(uint32_t unique);  // that clan is an ally or an enemy now, or no longer

    // --- Buttons
    void ClickRefresh(); // shows recommended clans again
    void MunpaSearch();
    void ClickImmediately();              // switches the filter that leaves only clans without an application
    void MunpaIntroView(uint32_t unique); // asks for the whole introduction of that clan
    // Joins the clan, applies, or withdraws the application; leaders of a clan declare it an enemy.
    void ClickMunpaBtn(uint32_t unique);

    ::MunpaListType MunpaListType{}; // the list that is shown

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _Obj_ListNone, RankColumn;
    Ref<Text> _Text_ListNone;
    Ref<RectTransform> Rect_MemberList;
    Ref<SceneObject> Obj_BotCon; // the bar with search, refresh and filter
    Ref<::InputField> InputField_Search;
    Ref<SceneObject> Checkmark_Immediately;
    Ref<SimpleVerticalCoolManager> Button_Refresh;

private:
    void Ask(::MunpaListType type, bool isFiltered = false); // asks the server for a list
    using Clans = Dictionary<uint32_t, MunpaData>;
    Clans& Of(::MunpaListType type) { return clans[ToInt(type)]; }
    void SetMunpaListData(::MunpaListType type, std::span<const MunpaList> _munpaList);
    bool IsAskedAgainWithFilter(::MunpaListType type) const; // in place of showing the answer that has come
    bool KnowsRecommended() const;                           // well enough to show them again
    // Shows the clans that pass the filter. bRankDataAdd: the ranking goes on, so the list doesn't scroll back.
    void SetList(bool bRankDataAdd = false);
    bool IsLeftOut(const MunpaData& clan) const;
    // --- Rows (MunpaListCon_Rows.cpp)
    void SetMunpaListItem(ListItem_Munpa& row, const MunpaData& clan, int rank);
    void OfferToJoin(const ListItem_Munpa& row, const MunpaData& clan);
    void OfferEnmity(const ListItem_Munpa& row, const MunpaData& clan);
    void SetRelation(ListItem_Munpa& row, const MunpaData& clan);
    static std::string WordsOn(const char* key, const std::string& clan); // a text that names the clan
    void ShowChange(const char* key);

    Array<Clans, 4> clans; // one list for each MunpaListType
    List<uint32_t> list_Key;
    bool bGetApplyMunpaData = false; // recommended clans have come since the last call of Forget
    bool isFilterOn = false;         // clans that want an application are left out
    float fRefreshCheckTime = 0;     // game time until which KnowsRecommended can hold
};
