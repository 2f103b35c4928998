// The panel at the left of the older main screen: quests, or the party. The quests are those of the newer tracker
// (QuestTapCon), which also gets the presses on them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class ListItem_QuestTapCon;
class QuestTapCon;
class Text;
struct PartyMember;

// A quest that the tracker follows.
class ListItem_LeftTabUI : public Component {
public:
    void Show(const Ref<ListItem_QuestTapCon>& quest); // null hides the row
    void ClickListItem();

    Ref<Text> Text_QuestName, Text_Goal;

    ListItem_LeftTabUI() : Component(Steps::None) {}

private:
    Ref<ListItem_QuestTapCon> tracked;
};

// A member of the party.
class ListItem_LeftTabParty : public Component {
public:
    void Show(uint32_t character, const PartyMember& member);
    void ClickLeave();

    Ref<Text> Text_Name, Text_Leave;
    Ref<SceneObject> Button_Leave;
    Ref<Image> Image_Job, Hp_Fill;

    ListItem_LeftTabParty() : Component(Steps::None) {}

private:
    uint32_t shown = 0; // the member's character
};

class LeftTabUIContainer : public Component {
public:
    enum LeftTab { StoryPage, RegionPage, ClanPage, PartyPage }; // RegionPage: requests of the region
    void StartSet();                                             // begins with the quests of the story
    void ClickTab(int iTab);                                     // iTab: a LeftTab
    void ClickHide();                                            // folds the panel, or unfolds it again
    void SetHide();                                              // folds it, since another panel takes its place
    void ClickSet();                                             // opens the options of the party
    void ClickInvite();                                          // invites a player, or founds a party first
    void ShowRows();                                             // draws the rows of the page
    bool ShowsStory() const { return page == StoryPage; }

    Ref<Image> Image_Hide, Button_Set;
    Ref<Animation> ani; // slides the panel in and out
    Ref<Text> Text_Title, Text_Invite, Text_None;
    List<Ref<SceneObject>> TabCheckmark;
    Ref<SceneObject> InnerContainer, QuestCon, PartyCon, Button_Invite;
    List<Ref<::ListItem_LeftTabUI>> ListItem_LeftTabUI;
    List<Ref<::ListItem_LeftTabParty>> ListItem_LeftTabParty;

    LeftTabUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    void Fold(bool on); // while it is folded, only its tabs and its button are left
    void ShowTab(int iTab);
    void ShowParty();
    void ShowQuests(QuestTapCon& tracker);

    int page = StoryPage;
    bool isFolded = false;
};
