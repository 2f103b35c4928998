#include "engine/LongWork.h"

#include "engine/Clock.h"
#include "engine/Sanitized.h"

#include <new>

#include <sanitizer/common_interface_defs.h>
#include <sys/mman.h>
#include <ucontext.h>

// The work's own stack, and switching to it and back. The address sanitizer must be told about each switch.
struct LongWork::Stack {
    struct Side {
        ucontext_t Context{};
        const void* Bottom = nullptr;
        size_t Size = 0;
        void* Kept = nullptr; // used by the sanitizer
    };
    static constexpr size_t Size = 4 << 20; // the system only gives memory for what is really used

    Stack() {
        void* memory = mmap(nullptr, Size, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_STACK, -1, 0);
        if (memory == MAP_FAILED) throw std::bad_alloc();
        // No access: too many nested calls end the program instead of damaging other memory.
        constexpr size_t guard = 4096;
        mprotect(memory, guard, PROT_NONE);
        Inside.Bottom = memory;
        Inside.Size = Size;
        getcontext(&Inside.Context);
        Inside.Context.uc_stack.ss_sp = memory;
        Inside.Context.uc_stack.ss_size = Size;
        Inside.Context.uc_link = &Outside.Context;
        makecontext(&Inside.Context, &LongWork::Run, 0);
    }
    ~Stack() { munmap(const_cast<void*>(Inside.Bottom), Size); }

    static void Switch(Side& from, Side& to) {
        if constexpr (IsSanitized) __sanitizer_start_switch_fiber(&from.Kept, to.Bottom, to.Size);
        swapcontext(&from.Context, &to.Context);
        if constexpr (IsSanitized) __sanitizer_finish_switch_fiber(from.Kept, &to.Bottom, &to.Size);
    }
    Side Inside, Outside;
};

static LongWork* begun = nullptr; // the work that Run begins, since Run can't have parameters

LongWork::LongWork(std::function<void(LongWork&)> work) : work(std::move(work)) {}
LongWork::~LongWork() = default;

bool LongWork::GoOn(double seconds) {
    if (!work) return true;
    end = Clock::ExactRealTime() + seconds;
    if (!stack) {
        stack = std::make_unique<Stack>();
        begun = this;
    }
    Stack::Switch(stack->Outside, stack->Inside);
    if (work) return false;
    stack.reset();
    if (failure) std::rethrow_exception(std::exchange(failure, nullptr));
    return true;
}

void LongWork::Run() {
    LongWork& self = *begun;
    Stack::Side& outside = self.stack->Outside;
    if constexpr (IsSanitized) __sanitizer_finish_switch_fiber(nullptr, &outside.Bottom, &outside.Size);
    try {
        self.work(self);
    } catch (...) {
        self.failure = std::current_exception();
    }
    self.work = nullptr;
    if constexpr (IsSanitized) __sanitizer_start_switch_fiber(nullptr, outside.Bottom, outside.Size);
}

void LongWork::MayPause() {
    if (Clock::ExactRealTime() > end) Stack::Switch(stack->Inside, stack->Outside);
}
