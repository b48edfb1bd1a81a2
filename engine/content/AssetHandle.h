#pragma once
#include <functional>
#include <memory>
#include <string>

#include "base/Base.h"
#include "engine/scene/Result.h"
#include "engine/scene/SceneObject.h"

namespace engine {
// One load on its way. `advance` does the next bit of work and says whether that was the last; with `now` it doesn't
// return before it was. A failure is thrown.
struct LoadState {
    std::string key;
    std::function<bool(LoadState&, bool now)> advance;
    Ref<Referable> result;
    float progress = 0;
    int64_t bytes = 0, downloaded = 0, total = 0;
    std::string error;
    bool done = false, released = false, told = false;
    Result<> finished;
    std::vector<std::function<void()>> followers;
};

// One asynchronous load, size query or download. Copies share it. It ends on a later frame, unless Wait() brings it
// about at once; after Release() it isn't valid any more and nobody is called.
class AnyAssetHandle {
public:
    AnyAssetHandle() = default;
    explicit AnyAssetHandle(std::shared_ptr<LoadState> state) : state_(std::move(state)) {}

    bool IsValid() const;  // begun and not released
    bool IsDone() const;
    bool Succeeded() const;
    bool Failed() const;
    float Progress() const;  // 0 to 1
    const std::string& Error() const;
    const std::string& Key() const;
    int64_t Bytes() const;            // of a size query: what is still missing
    int64_t DownloadedBytes() const;  // of a download
    int64_t TotalBytes() const;
    Ptr<Referable> AnyResult() const;  // null until it succeeded

    void Wait() const;     // ends the load inside this call
    void Release() const;  // the asset may go when nobody else holds it
    // Runs on the frame it ends, also when it failed; on the next one when it ended already.
    void OnDone(std::function<void(AnyAssetHandle)> call) const;

    // co_await handle; goes on when it is done, failed or not.
    bool await_ready() const { return !IsValid() || IsDone(); }
    void await_suspend(std::coroutine_handle<Routine::promise_type> handle) const { Finished().await_suspend(handle); }
    void await_resume() const {}

    static AnyAssetHandle Start(const std::string& key, std::function<bool(LoadState&, bool now)> advance);

    bool operator==(const AnyAssetHandle& other) const { return state_ == other.state_; }
    const void* Identity() const { return state_.get(); }

private:
    const Result<>& Finished() const { return state_->finished; }
    std::shared_ptr<LoadState> state_;
};

template <class T>
class AssetHandle : public AnyAssetHandle {
public:
    AssetHandle() = default;
    explicit AssetHandle(const AnyAssetHandle& handle) : AnyAssetHandle(handle) {}
    Ptr<T> Result() const { return As<T>(AnyResult()); }
    void OnDone(std::function<void(AssetHandle)> call) const {
        AnyAssetHandle::OnDone([call = std::move(call)](AnyAssetHandle handle) { call(AssetHandle(handle)); });
    }
};
}  // namespace engine

template <>
struct std::hash<engine::AnyAssetHandle> {
    size_t operator()(const engine::AnyAssetHandle& handle) const {
        return std::hash<const void*>()(handle.Identity());
    }
};
template <class T>
struct std::hash<engine::AssetHandle<T>> : std::hash<engine::AnyAssetHandle> {};
