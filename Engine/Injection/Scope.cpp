#include "Injection/Scope.h"

#include <cxxabi.h>

#include <cstdlib>

#include "Core/Finally.h"
#include "Core/Log.h"

namespace Engine {

std::string Scope::NameOf(std::type_index type) {
  int status = 0;
  char* readable = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
  std::string name = readable ? readable : type.name();
  std::free(readable);
  return name;
}

std::shared_ptr<Scope> Scope::Builder::Build(Scope* parent) {
  std::shared_ptr<Scope> scope;
  Build(parent, scope);
  return scope;
}

void Scope::Builder::Build(Scope* parent, std::shared_ptr<Scope>& scope) {
  if (parent) storage_->parent = parent->storage_;
  scope.reset(new Scope(std::move(storage_), parent));
  scope->self_ = scope;
  scope->Build(callbacks_);
}

void Scope::Build(const std::vector<std::function<void(Scope&)>>& callbacks) {
  const auto storage = storage_;  // a callback or a service may end the scope
  for (const auto& callback : callbacks) callback(*this);
  for (Detail::Record& record : storage->records)
    if (record.hasRole) ServiceOf(record);
  for (Detail::Record& record : storage->records)
    if (auto* role = record.service.initializable) role->Initialize();
}

void* Scope::Find(std::type_index type) {
  const auto services = Services();
  if (!services) return nullptr;
  auto& records = services->records;
  for (auto record = records.rbegin(); record != records.rend(); ++record)
    for (const auto& exposed : record->exposed)
      if (exposed.first == type) return Get(*record, type);
  return parent_ ? parent_->Find(type) : nullptr;
}

void Scope::Collect(std::type_index type, const std::function<void(void*)>& take) {
  if (parent_) parent_->Collect(type, take);
  const auto services = Services();
  if (!services) return;
  for (Detail::Record& record : services->records)
    for (const auto& exposed : record.exposed)
      if (exposed.first == type) take(Get(record, type));
}

void* Scope::Get(Detail::Record& record, std::type_index as) {
  void* object = ServiceOf(record).object;
  for (const auto& [type, cast] : record.exposed)
    if (type == as) return cast(object);
  return nullptr;
}

Detail::Service& Scope::ServiceOf(Detail::Record& record) {
  if (record.service.object) return record.service;
  if (disposed_) throw Failure(record.name + " is asked for after its scope has ended");
  if (record.creating) throw Failure(record.name + " needs itself, by way of what it needs");
  const auto storage = storage_;
  record.creating = true;
  const Finally done([&] { record.creating = false; });
  const Detail::Service service = record.create(*this, record.extras);
  storage->created.push_back(service);
  return record.service = service;
}

void Scope::Tick() {
  if (disposed_) return;
  if (!std::exchange(started_, true)) StartAll();
  const auto storage = storage_;
  for (std::size_t i = 0; i < storage->records.size() && !disposed_; ++i)
    if (auto* role = storage->records[i].service.tickable) {
      try {
        role->Tick();
      } catch (...) {
        Log::Exception(std::current_exception(), storage->records[i].name);
      }
    }
}

void Scope::StartAll() {
  const auto storage = storage_;
  for (std::size_t i = 0; i < storage->records.size() && !disposed_; ++i) {
    const Detail::Service& service = storage->records[i].service;
    try {
      if (service.startable) service.startable->Start();
      if (service.asyncStartable) service.asyncStartable->StartAsync(Lifetime()).Forget();
    } catch (...) {
      Log::Exception(std::current_exception(), storage->records[i].name);
    }
  }
}

void Scope::EndFlows() {
  if (!storage_) return;
  for (Detail::Service& service : storage_->created)
    if (service.tracked && service.ownedByScope) service.tracked->EndFlows();
}

// Nothing is freed before all were disposed of, and then only when no flow uses it any more.
void Scope::Dispose() {
  if (std::exchange(disposed_, true)) return;
  EndFlows();
  lifetime_.Cancel();
  const auto storage = storage_;
  for (auto service = storage->created.rbegin(); service != storage->created.rend(); ++service)
    if (service->disposable) {
      try {
        service->disposable->Dispose();
      } catch (...) {
        Log::Exception(std::current_exception(), "while a scope ends");
      }
    }
  for (Detail::Service& service : storage->created)
    if (service.tracked && service.ownedByScope) service.tracked->EndLife();
  storage->scope = self_.lock();
  ended_ = storage;
  storage_.reset();
}

}  // namespace Engine
