// Operations of the chat windows that are not written yet; a written one takes the place of its entry here.
#include "ui/chat/ChattingUIContainer.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void ChattingUIContainer::ChatProcess(int) {
    NotBuilt("ChattingUIContainer::ChatProcess");
}
