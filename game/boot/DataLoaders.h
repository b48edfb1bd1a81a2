#pragma once
#include "game/Game.h"

// One piece of work of the start-up. Its owner calls Update once a frame until it is done.
class IDataLoader {
public:
    virtual ~IDataLoader() = default;
    virtual bool IsDone() const = 0;     // successfully or not
    virtual float Progress() const = 0;  // 0 to 1
    virtual void Update() = 0;
};

class DataLoaderBase : public IDataLoader {
public:
    bool isError = false;
    std::string Exception;  // what failed

    bool IsDone() const override { return isError || Progress() >= 1; }
    float Progress() const override { return 0; }
    virtual void OnFinish() {}
    void Update() override {}
};

// One load of an asset, which it hands over when it is there.
template <class T>
class AsyncOperationLoader : public DataLoaderBase {
public:
    std::function<void(T*)> _onComplete;
    AssetHandle<T> _handler;
    bool finished = false;

    AsyncOperationLoader(AssetHandle<T> handle, std::function<void(T*)> callback)
        : _onComplete(std::move(callback)), _handler(std::move(handle)) {}

    bool IsDone() const override { return finished; }
    float Progress() const override { return _handler.IsValid() ? _handler.Progress() : 1; }
    void Update() override {
        if (finished || (_handler.IsValid() && !_handler.IsDone())) return;
        if (!_handler.Succeeded()) {
            isError = true;
            Exception = _handler.IsValid() ? _handler.Error() : "there is no such load";
        } else if (_onComplete) {
            _onComplete(_handler.Result());
        }
        finished = true;
    }
    bool IsError() const { return isError; }
    Ptr<T> Result() const { return _handler.Result(); }
    void ReleaseHandler() { _handler.Release(); }
};

// Textures that several materials share: each is loaded once, whoever asks.
struct AddressablesHelper {
    static Session<Map<std::string, engine::AnyAssetHandle>> _globalHandles;  // by asset key

    static engine::AnyAssetHandle GetMainHandle(const engine::AssetRef<Texture>& asset);
    static void ReleaseMainHandle(const engine::AssetRef<Texture>& asset);
};
