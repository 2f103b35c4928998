/*
 * Replaces clips in blocks of eight; the list must follow the order of the actions and, within
 * each, E, N, NE, NW, S, SE, SW, W.
 */
#include "world/DirectedClips.h"

#include "engine/world/Animator.h"

int DirectedClips::Replace(Animator& animator, std::string_view model, std::initializer_list<const char*> actions,
                           const List<std::string>& clips, int from) {
    for (const char* action : actions)
        for (const char* direction : {"E", "N", "NE", "NW", "S", "SE", "SW", "W"})
            animator.ReplaceClip(fmt::format("{}_{}_{}", model, action, direction), clips[from++]);
    return from;
}
