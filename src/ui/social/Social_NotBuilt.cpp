// Operations of the windows around other players that are not written yet; a written one takes the place of its entry
// here.
#include "engine/NotBuilt.h"
#include "tools/LogToTextScript.h"

[[gnu::weak]] void LogToTextScript::Open() {
    NotBuilt("LogToTextScript::Open");
}
