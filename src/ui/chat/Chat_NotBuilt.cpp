// Operations of the chat windows that are not written yet; a written one takes the place of its entry here.
#include "ui/chat/UICon_Chat.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Chat::PocusOn() {
    NotBuilt("UICon_Chat::PocusOn");
}
[[gnu::weak]] void UICon_Chat::OnEnter(bool) {
    NotBuilt("UICon_Chat::OnEnter");
}
