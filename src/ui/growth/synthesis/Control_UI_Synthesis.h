// The base of pages that join gems and emblems, of which each is a thing of its own. Pieces that are only counted, such
// as zodiac stones, are joined on SynthesisPages. The player puts materials of one grade into the places of a page,
// fills several pages and sends them together. A derived class knows the pictures of its materials, how to find them
// and how to send the request.
#pragma once

#include "protocol/enums/GrowthLimits.h"
#include "ui/framework/Control_UI.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"

class Button;
class Image;
class Text;
struct Sprite;

// A place for a material.
class SynthesisIcon : public Component {
public:
    void Init(int index, const std::shared_ptr<Sprite>& sprite, int grade, std::function<void(int index)> onClick);
    void OnClickButton();

    Ref<Image> Image_Icon, Image_Grade;
    int index = 0;
    std::function<void(int)> onClick;

    SynthesisIcon() : Component(Steps::None) {}
};

// One page of materials. Each material has a key of its own.
class SynthesisData {
public:
    static constexpr int64_t None = -1;

    SynthesisData(int grade, int places) : grade(grade) {
        while (keys.Count() < places) keys.Add(None);
    }
    int64_t GetKey(int place) const { return keys[place]; }
    int GetGrade() const { return grade; }
    // Returns the place that the material has got; none if it has another grade, or if no place is free.
    std::optional<int> TryAddKey(int64_t key, int keyGrade);
    bool TryRemoveKey(int place); // false if the place was empty
    int Count(int64_t key) const; // in how many places this material lies
    bool IsFull() const { return Count(None) == 0; }
    bool IsEmpty() const { return Count(None) == keys.Count(); }

private:
    List<int64_t> keys;
    int grade;
};

class Control_UI_Synthesis : public Control_UI, public SynthesisCon_Interface {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void Init() override;
    void RefreshUI() override;
    void ShowMeans(); // the price of all pages, and whether the player can pay it

    int GetInitSynthesisPage() const override { return InitSynthesisPage; }
    int LeftSynthesisPage() const override { return (synthesisDatas.Count() + PagesAtOnce - 1) / PagesAtOnce; }
    bool CheckListCnt() const override { return !synthesisDatas.Empty(); }
    void ResetSynthesisList() override { PageReset(); }
    virtual void Synthesis(); // sends the next request; does nothing while the last one isn't answered
    virtual void PageReset(); // empties all pages
    void PageReset_AfterSynthesis() override { PageReset(); }

    // --- What a derived class does with its materials
    List<int64_t> KeysToJoin() const; // the materials of the next request; empty if a page has a gap
    virtual void SendSynthesis(const List<int64_t>& keys) = 0;
    virtual uint16_t RequestId() const = 0; // of the request that SendSynthesis sends
    virtual void ClickSynthesisRate() = 0;  // shows the chances
    virtual std::shared_ptr<Sprite> GetKeySprite(int64_t key) = 0;
    virtual void RefreshList() = 0;      // the list of materials beside the pages
    virtual void AutoAddSynthesis() = 0; // fills the empty pages

    int SynthesisMaterialCount() const { return synthesisIcons.Count(); }
    int GetKeyCount(int64_t key) const; // in how many places of all pages this material lies
    bool IsCurPageFull() const;
    // Puts the material on the shown page, or on a new one if that is full. False if the page has materials of another
    // grade; the player is told so.
    bool AddSynthesisMaterial(int64_t key, int grade, bool needRefreshUI);
    void RemoveSynthesisMaterial(int index);    // index: the place on the shown page
    void RemoveSynthesisPages(int removeCount); // removes the pages that were sent
    bool RefreshGradeAndCostUI();               // false if the player can't pay

    // --- What the player presses
    void OnClickSynthesis(); // joins all pages, with as many requests as needed
    void OnClickNextPage() { TurnPage(1); }
    void OnClickPrevPage() { TurnPage(-1); }
    void ClickAuto(); // fills the pages automatically; works once in three seconds

    Ref<Button> Button_SynthesisTry, Button_PrevPage, Button_NextPage;
    List<Ref<SynthesisIcon>> synthesisIcons;
    Ref<Text> Text_Page, Text_Cost;
    List<Ref<Text>> Text_MaterialGradeCounts; // by grade, the number of full pages
    // The price of a page, by the grade of its materials.
    List<int> costsPerGrade{Limits::JewelPrices.begin(), Limits::JewelPrices.end()};
    Ref<Image> _AutoEquipBtnCool;

protected:
    struct GradedKey {
        int64_t Key;
        int Grade;
    };
    // Fills new pages with these materials, which are ordered by grade. A page takes only one grade, so those that are
    // too few for a whole page stay out.
    void AddWholeGroups(const List<GradedKey>& materials);

    static constexpr int PagesAtOnce = 10;

    int curPage = 0;
    List<SynthesisData> synthesisDatas;

private:
    int64_t CostOf(int page) const;
    void TurnPage(int way);
    void ShowPlace(int place);
    void ShowPages();
    Routine SetCool();

    float fRefreshTime = 0; // when the pages can be filled automatically again, in real time
    int InitSynthesisPage = 0;
    bool refreshLock = false;      // nothing is refreshed until the server has answered
    List<bool> materialEffectFlag; // by place: it flashes at the next refresh
    RunningRoutine cooling;
};
