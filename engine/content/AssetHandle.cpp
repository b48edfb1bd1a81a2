/*
 * Advances asynchronous loads a step at a time and tells followers and waiting routines when one
 * ends. Handles and the list `loads` share a LoadState: Start enters it there, Pass moves it on in
 * the frame's Completions step, and Wait does the same in a loop inside the caller. Advance
 * records the outcome but tells no follower; that is left to Pass, so after Wait the followers
 * still hear of it on a later pass.
 */
#include "engine/content/AssetHandle.h"

#include "engine/content/Catalogue.h"
#include "engine/scene/App.h"

namespace engine {
namespace {
std::vector<std::shared_ptr<LoadState>> loads;  // until everybody was told

// An exception from the step ends the load as failed. Its text must not stay empty, because
// Succeeded and Failed tell the two apart by an empty error alone.
void Advance(const std::shared_ptr<LoadState>& load, bool now) {
    try {
        if (!load->advance(*load, now)) return;
        load->progress = 1;
    } catch (const std::exception& error) {
        load->error = error.what();
        if (load->error.empty()) load->error = "the load failed";
        load->result = nullptr;
    }
    load->done = true;
    load->advance = {};
    if (!load->error.empty() && Catalogue::OnError)
        Guard("the catalogue's error hook", [&] { Catalogue::OnError(AnyAssetHandle(load), load->error); });
}

void Pass() {
    // Loads that a step or follower starts are appended and wait for the next pass. The index and
    // the copied pointer stay good when the vector grows.
    size_t count = loads.size();
    for (size_t i = 0; i < count; i++) {
        auto load = loads[i];
        if (!load->released && !load->done) Advance(load, false);
        if (load->released || !load->done) continue;
        load->told = true;
        // Moved out so that a follower may call OnDone on the same load. That sets `told` back to
        // false, which keeps the load listed for the next pass.
        auto followers = std::move(load->followers);
        load->followers.clear();
        for (auto& follower : followers)
            if (!load->released) Guard("a load's follower", follower);
        load->finished.Complete();
    }
    std::erase_if(loads, [](auto& load) { return load->released || (load->told && load->followers.empty()); });
}

AT_START { App::AddStep(FrameStep::Completions, Pass); };
const std::string none;
}  // namespace

AnyAssetHandle AnyAssetHandle::Start(const std::string& key, std::function<bool(LoadState&, bool)> advance) {
    auto load = std::make_shared<LoadState>();
    load->key = key;
    load->advance = std::move(advance);
    loads.push_back(load);
    return AnyAssetHandle(load);
}

bool AnyAssetHandle::IsValid() const { return state_ && !state_->released; }
bool AnyAssetHandle::IsDone() const { return IsValid() && state_->done; }
bool AnyAssetHandle::Succeeded() const { return IsDone() && state_->error.empty(); }
bool AnyAssetHandle::Failed() const { return IsDone() && !state_->error.empty(); }
float AnyAssetHandle::Progress() const { return state_ ? state_->progress : 0; }
const std::string& AnyAssetHandle::Error() const { return state_ ? state_->error : none; }
const std::string& AnyAssetHandle::Key() const { return state_ ? state_->key : none; }
int64_t AnyAssetHandle::Bytes() const { return state_ ? state_->bytes : 0; }
int64_t AnyAssetHandle::DownloadedBytes() const { return state_ ? state_->downloaded : 0; }
int64_t AnyAssetHandle::TotalBytes() const { return state_ ? state_->total : 0; }
Ptr<Referable> AnyAssetHandle::AnyResult() const { return Succeeded() ? state_->result.Get() : nullptr; }

void AnyAssetHandle::Wait() const {
    while (IsValid() && !state_->done) Advance(state_, true);
}

void AnyAssetHandle::Release() const {
    if (!state_ || state_->released) return;
    state_->released = true;
    state_->result = nullptr;
    state_->advance = {};
    state_->followers.clear();
    state_->finished.Complete();  // a routine that waits for it goes on, and finds it invalid
}

void AnyAssetHandle::OnDone(std::function<void(AnyAssetHandle)> call) const {
    if (!IsValid()) return;
    if (state_->told) {  // for the next frame
        state_->told = false;
        if (std::find(loads.begin(), loads.end(), state_) == loads.end()) loads.push_back(state_);
    }
    // A strong pointer here would make the state own itself through its followers.
    std::weak_ptr<LoadState> state = state_;
    state_->followers.push_back([state, call = std::move(call)] {
        if (auto load = state.lock()) call(AnyAssetHandle(load));
    });
}
}  // namespace engine
