/*
 * Passes a press on a request's row to the window responsible for it. A board of requests among
 * the row's parents comes first; a row that lies elsewhere goes to the quest window, if that one
 * is found.
 */
#include "ui/quests/ListItem_Request.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/framework/UIManager.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/quests/UICon_Request.h"

COMPONENT(ListItem_Request, ListItem,
          FIELDS(_Image_Level, _Image_Level_Background, _Text_Title, _Text_Locate, _Text_State, _Image_Selected,
                 _Badge),
          ACTIONS())

void ListItem_Request::ClickListItem() {
    if (const auto window = Object().GetComponentInParent<UICon_Request>())
        window->ClickListItem(&Object());
    else if (const auto quests = UIManager::instance->Find<UICon_Quest>(enum_UICon::UICon_Quest))
        quests->ClickRequestItem(this);
}
